namespace Gildrun.Core;

/// <summary>A component of which there is one.</summary>
public interface KTRISingleton;
