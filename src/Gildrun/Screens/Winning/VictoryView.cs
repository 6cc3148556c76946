/*
 * Builds the large victory element, which fills the screen: a dark cover, turning rays, a burst of
 * stars and two lines of words. Add hands these parts to KTRVictoryAnimation, which plays
 * whichever of the two clips is its DefaultClip. Both clips come from MakeClip and differ only in
 * length. They move the objects called "Words" and "Rays", so those names must match the ones
 * given in Add.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Large words in the middle of the darkened table, before turning rays.</summary>
static class VictoryView
{
    /// <summary>Of the animation, when everything has come and nothing has gone.</summary>
    public const float RestingPart = 0.5f;

    public static readonly Clip Clip = MakeClip(2.8f);

    /// <summary>For words that take longer to read.</summary>
    public static readonly Clip LongClip = MakeClip(4);

    const float RaysSize = 1700;
    const float MostWidth = 1900, Height = 800;

    static readonly TextStyle headerText = Style.DisplayText with { Size = 200, SmallestSize = 100, Align = TextAlign.Center };
    static readonly TextStyle subheaderText = Style.ValueText with { Size = 92, SmallestSize = 60, Align = TextAlign.Center };

    public static KTRVictoryAnimation Add(SceneObject screen) => screen.AddElement("Large victory", static made =>
    {
        made.Rect.Fill();
        // The cover fills the screen and would otherwise catch the presses meant for what lies
        // below.
        made.Add<Group>(static group => group.TakesHits = false);
        var dark = made.AddCover("Dark", sprite: null);
        dark.Color = Style.Dim;
        made.Add<KTRVictoryAnimation>(victory =>
        {
            var rays = made.AddCover("Rays", Occasions.Rays);
            (rays.Rect.AnchorMin, rays.Rect.AnchorMax, rays.Rect.SizeOffset) = (new(0.5f), new(0.5f), new(RaysSize));
            rays.Color = Color.White.WithAlpha(0.5f);
            // With reduced animations these two are switched off, so the table is neither darkened
            // nor lit by rays.
            victory.decoration = [dark.Object, rays.Object];
            victory.sparks = made.AddParticles("Sparks", Occasions.Star, static stars =>
            {
                (stars.Burst, stars.Shape, stars.BoxSize) = (40, ParticleShape.Box, new(1300, 300));
                (stars.StartSize, stars.StartSpeed, stars.Lifetime) = (new(40, 110), new(120, 420), new(0.9f, 1.8f));
                stars.SizeOverLife = Elements.Twinkling;
            });
            var words = SceneObject.ForInterface("Words", made);
            (words.Rect.AnchorMin, words.Rect.AnchorMax, words.Rect.SizeOffset) = (new(0.5f), new(0.5f), new(MostWidth, Height));
            words.StandInColumn(Style.Near, ChildAlignment.MiddleCenter);
            victory.headerLabel = words.AddOutlinedLine(headerText);
            victory.subheaderLabel = words.AddOutlinedLine(subheaderText);
            // The subheader is never switched off, unlike an empty header, so experience has a
            // place to start from.
            victory.particleSpawnPos = victory.subheaderLabel.Transform;
            victory.victoryAnimation = made.Add<ClipPlayer>(static player => (player.DefaultClip, player.PlayOnEnabled) = (Clip, false));
        });
    }).Get<KTRVictoryAnimation>()!;

    /// <summary>
    /// The first 0.6 s and the last 0.4 s are fixed and only the rest between them stretches, so
    /// length must exceed 1 s to keep the keys in order. RestingPart falls into that rest: 1.4 s of
    /// 2.8 (rest from 0.6 to 2.4), or 2 s of 4 (rest to 3.6). Rays turn by 18 per second in both:
    /// 50.4 and 72 in all.
    /// </summary>
    static Clip MakeClip(float length) => new Clip("Anim_Victory", length)
        .Fade("", new Curve(new(0, 0), new(0.25f, 1), new(length - 0.4f, 1), new(length, 0)))
        .Scale("Words", new Curve(new(0, 0.5f), new(0.35f, 1.08f), new(0.6f, 1), new(length - 0.4f, 1), new(length, 1.1f)))
        .Scale("Rays", Curve.EaseInOut(0, 0.4f, 0.6f, 1)).Turn("Rays", Curve.Linear(0, 0, length, 18 * length));
}
