/** Types of model records in slices. `src/models` depends on `src/store`, so it declares them itself (#/models/slice-models). */
export interface SliceModels {}
