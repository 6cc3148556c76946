using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A pot that stands for a garden of the week: of bronze, silver or gold. It blooms when that garden does.</summary>
public sealed class KTRRoyalGardenFlowerComposition : Component
{
    const float GrowTime = 0.6f;
    const float LabelHeight = 52, GlowMargin = 24;

    static readonly StateColors tints = StateColors.Default with { Disabled = Color.White };
    static readonly TextStyle labelText = Style.CaptionText with { Align = TextAlign.Center, Place = TextPlace.Bottom, Wraps = false, SmallestSize = 24 };

    Picture pot = null!, plant = null!, glow = null!;
    Label label = null!;
    int tier;

    public KTRTMPButton flowerPotButton { get; private set; } = null!;

    /// <summary>Whether its flowers are there.</summary>
    public bool isOpen { get; private set; }

    public static KTRRoyalGardenFlowerComposition AddTo(SceneObject parent, float size) => parent.AddElement("Pot", made =>
    {
        made.TakeSize(size, size + LabelHeight);
        made.Add<HitArea>();
        made.Add<KTRRoyalGardenFlowerComposition>(composition =>
        {
            composition.glow = made.AddCover("Glow", Occasions.Glow, -GlowMargin, LabelHeight - GlowMargin, -GlowMargin, -GlowMargin);
            composition.pot = made.AddCover("Pot", null, bottom: LabelHeight);
            composition.plant = made.AddCover("Plant", null, bottom: LabelHeight);
            var words = SceneObject.ForInterface("Words", made);
            words.Rect.Fill();
            composition.label = words.Add<Label>(label => (label.Style, label.TakesHits) = (labelText, false));
            composition.flowerPotButton = made.Add<KTRTMPButton>(button => (button.Target, button.Colors, button.CanBeSelected) = (composition.pot, tints, false));
        });
    }).Get<KTRRoyalGardenFlowerComposition>()!;

    /// <param name="flower">That of the week.</param>
    /// <param name="tier">From 1 to 3.</param>
    /// <param name="isCurrent">Whether its garden is the one that is being watered.</param>
    public void Show(Sprite flower, int tier, bool isOpen, bool isCurrent)
    {
        (this.tier, this.isOpen) = (tier, isOpen);
        pot.Sprite = FlowerPot.GetPot(tier, isGrowing: isCurrent && !isOpen);
        plant.Sprite = flower;
        plant.Object.Active = isOpen;
        glow.Object.Active = isCurrent && !isOpen;
        flowerPotButton.Interactable = isOpen || isCurrent;
        label.Text = KTRLocalization.Get(LocKey.KTR.ROYAL_GARDEN_EVENT_GARDEN_NUMBER, tier);
        label.Color = isCurrent ? Style.LightGold : Style.PaleInk;
    }

    /// <summary>Its garden is in full bloom, and so is the pot.</summary>
    public void Grow()
    {
        if (isOpen) return;

        isOpen = true;
        pot.Sprite = FlowerPot.GetPot(tier, isGrowing: false);
        glow.Object.Active = false;
        plant.Object.Active = true;
        plant.Transform.LocalScale = new(0.2f, 0.2f, 1);
        plant.Transform.ScaleTo(1, GrowTime, Easing.BackOut);
    }
}
