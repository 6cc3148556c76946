using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public class CustomizationTests
{
    readonly GildrunCustomizationOptions options = new();

    [Fact]
    public void Every_look_has_all_its_pictures()
    {
        KTRResourceDefinition[] looks =
            [.. options.cardFaces, .. options.cardBacks, .. options.backgrounds, .. options.cardspotBackgrounds, .. options.cardShadows, .. options.wildcards];
        var missing = from look in looks from name in look.GetResourceFileNames() where Resources.LoadBytes($"{look.assetBundleName}/{name}.svg") is null select $"{look.name}: {name}";

        Assert.Empty(missing);
        Assert.All(options.cardFaces, face => Assert.Equal(52, face.GetResourceFileNames().Length));
    }

    [Fact]
    public void A_look_that_is_not_offered_gives_way_to_the_default_one()
    {
        options.cardFaces[1].IsActive = false;

        Assert.Equal(1001, options.GetCardFaceForIdOrDefault(1001).UniqueId);
        Assert.Equal(9, options.GetCardFaceForIdOrDefault(1).UniqueId);
        Assert.Equal(9, options.GetCardFaceForIdOrDefault(77).UniqueId);
    }
}
