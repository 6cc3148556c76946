namespace Gildrun.Core;

/// <summary>A base for assets that are filled from sheets.</summary>
public abstract class QVCoreGoogleSheetImporter : DataAsset;
