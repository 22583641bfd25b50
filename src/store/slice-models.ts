/** Types of model records in slices. `src/models` declares them, since it depends on `src/store` (#/models/slice-models). */
export interface SliceModels {}
