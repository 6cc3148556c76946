namespace Gildrun.Core;

/// <summary>A part of the game that the game manager advances, loads and saves.</summary>
public interface KTRIManager : KTRIUpdatable, KTRISaveable;
