namespace Gildrun.Expedition;

/// <summary>What kind of picture has room in a place.</summary>
public enum SagaMapImageHolderType { A, B, C, D, E, F, G, H }
