namespace Gildrun.Core;

/// <summary>The side on which the stock and the buttons lie.</summary>
public enum KTRHandedness { Left = -1, Right = 1 }
