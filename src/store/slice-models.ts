/** Records of the models that slices hold. The models, which build on the store, name their types here (#/models/slice-models). */
export interface SliceModels {}
