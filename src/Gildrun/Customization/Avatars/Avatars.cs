using Gildrun.CardGame;

namespace Gildrun.Customization;

/// <summary>The pictures that can stand beside a nickname.</summary>
static class Avatars
{
    const int Count = 24;

    public static readonly IReadOnlyList<KTRResourceDefinition> All = [.. Enumerable.Range(1, Count).Select(static number => new KTRResourceDefinition
    {
        UniqueId = number, assetBundleName = "Images/People", resourceName = $"p{number:00}",
    })];
}
