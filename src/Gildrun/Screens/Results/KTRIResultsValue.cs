using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>What a column of the results table shows.</summary>
public interface KTRIResultsValue;

/// <summary>A text.</summary>
public sealed record KTRResultsStaticValue(string text) : KTRIResultsValue;

/// <summary>A number that counts up from nothing.</summary>
public sealed record KTRResultsTweenedValue(float targetValue, KTRNumericLabelTweener.ValueFormatter valueFormatter) : KTRIResultsValue;
