namespace Gildrun.Core;

/// <summary>Whether a tap moves a card.</summary>
public enum KTRTapToMoveOption { Auto = 0, Off = 1, On = 2 }
