namespace Gildrun.Core;

/// <summary>How a value of this device and one from the cloud become one.</summary>
public enum MergeStrategy
{
    None = 0,
    /// <summary>What was gained elsewhere since the last merge is added.</summary>
    Delta = 1,
    /// <summary>A value that was changed elsewhere since the last merge wins.</summary>
    Selection = 2,
    /// <summary>The owner merges by rules of its own.</summary>
    Custom = 3,
}
