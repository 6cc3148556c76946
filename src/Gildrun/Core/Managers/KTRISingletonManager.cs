namespace Gildrun.Core;

/// <summary>A manager of which there is one.</summary>
public interface KTRISingletonManager : KTRISingleton, KTRIManager;
