namespace Gildrun.Core;

/// <summary>An A/B test for players of whom all of this is known. Neither names nor values mind the size of letters.</summary>
public sealed class KTRABUserPropertyCondition : KTRABCustomTargetedUserScriptableObject
{
    readonly Dictionary<string, string?> userProperties = new(StringComparer.OrdinalIgnoreCase);

    public KTRSerializablePropertyString[] userConditions = [];

    public void SetProperty(string key, string? value) => userProperties[key] = value;

    public override bool IsTargetedUser()
    {
        if (userConditions.Length > 0) return userConditions.All(IsMet);

        KTRLogger.LogError("KTRABUserPropertyCondition no conditions set for: " + Name);
        return false;
    }

    bool IsMet(KTRSerializablePropertyString condition) =>
        userProperties.GetValueOrDefault(condition.key) is { } value && value.Equals(condition.value, StringComparison.OrdinalIgnoreCase);
}
