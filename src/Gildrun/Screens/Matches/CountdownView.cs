/*
 * Builds the view of the countdown, with one word for the numbers and another for the end, both in
 * the middle. KTRCountdownView writes the numbers, activates one word at a time and plays its
 * clip. Both clips have a length of 1, like the step there, so a change to one needs the other.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Large ivory figures over the empty table.</summary>
static class CountdownView
{
    const float Size = 520, Outline = 10;
    static readonly Vector2 room = new(1800, 800);

    public static readonly Template<KTRCountdownView> Any = Template.For<KTRCountdownView>("Countdown", static view =>
    {
        view.Rect.Fill();
        // Nothing on the table can be touched until the match begins.
        view.Object.Add<HitArea>();
        (view.countdownAnimator, view.countdownLabel) = AddWord(view.Object, "", Style.Ivory, new Clip("Number", 1)
            .Scale("", new(new CurveKey(0, 1.5f), new CurveKey(0.2f, 1), new CurveKey(0.75f, 0.95f), new CurveKey(1, 0.7f)))
            .Fade("", new(new CurveKey(0, 0), new CurveKey(0.15f, 1), new CurveKey(0.75f, 1), new CurveKey(1, 0))));
        (view.goAnimator, _) = AddWord(view.Object, LocKey.KTR.MULTIPLAYER_GO, Style.LightGold, new Clip("Go", 1)
            .Scale("", new(new CurveKey(0, 0.6f), new CurveKey(0.25f, 1.1f), new CurveKey(0.4f, 1), new CurveKey(1, 1.3f)))
            .Fade("", new(new CurveKey(0, 0), new CurveKey(0.15f, 1), new CurveKey(0.7f, 1), new CurveKey(1, 0))));
        var sounds = KTRCoreAudioHooks.instance;
        // Taken by step, not by number. In a count from 3 the first three go with 3, 2 and 1, and
        // the last with the closing word.
        view.countdownSounds = [sounds.hintButtonSound, sounds.hintButtonSound, sounds.hintButtonSound, sounds.dcNumberIncrease];
    });

    static (ClipPlayer Player, Label Word) AddWord(SceneObject view, Wording text, Color color, Clip movement)
    {
        var holder = SceneObject.ForInterface("Word", view);
        holder.Rect.SizeOffset = room;
        // The words take no hits, so touches are left to the area that fills the view.
        holder.Add<Group>(static group => group.TakesHits = false);
        var word = holder.Add<Label>(label =>
        {
            (label.Style, label.Color, label.TakesHits) = (Style.DisplayText with { Size = Size, Align = TextAlign.Center, Wraps = false }, color, false);
            (label.Material, label.Text) = (new Material(ShaderProgram.Text).WithOutline(Style.Spruce, Outline), text.Text);
        });
        // The clip doesn't start when its word is activated, because KTRCountdownView plays it
        // itself and waits for its end.
        return (holder.Add<ClipPlayer>(player => (player.DefaultClip, player.PlayOnEnabled) = (movement, false)), word);
    }
}
