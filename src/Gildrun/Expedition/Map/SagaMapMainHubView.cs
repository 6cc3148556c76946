using Gildrun.Events;
using Gildrun.Ui.Kit;

namespace Gildrun.Expedition;

/// <summary>The bars over the expedition's map, with the player's coins.</summary>
static class SagaMapMainHubView
{
    const float ThingSize = 200;

    public static readonly Template<SagaMapMainHubElements>[] Layouts = SagaMapBars.For<SagaMapMainHubElements>(
        static (_, content) => content.AddCurrencyDisplay(),
        static (hub, bar) => hub.dailyLogInButton = bar.AddWayOn(Icons.Gift, ""));

    /// <summary>Something that a gift has brought.</summary>
    public static Picture AddThing(SceneObject hub, string picture)
    {
        var thing = hub.AddPicture(ExpeditionPictures.Load(picture), ThingSize, ThingSize);
        thing.Transform.LocalScale = new(0, 0, 1);
        return thing;
    }
}
