namespace Gildrun.Core;

/// <summary>A pair of whole numbers.</summary>
public sealed class KTRIntTuple(int first, int second) : KTRTuple<int, int>(first, second);
