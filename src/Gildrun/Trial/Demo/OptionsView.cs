/*
 * Lays out the options panel and hands its controls to OptionsController through the fields of
 * OptionsElements. Build must fill each of those fields, since the controller uses them without a
 * check for null.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>Switches in two columns, a choice, and two buttons.</summary>
static class OptionsView
{
    public static readonly Template<OptionsElements> Any = Template.For<OptionsElements>("Options", Build);

    static void Build(OptionsElements options)
    {
        var panel = options.AddPanel(LocKey.KTR.SETTINGS, Style.ListWidth);
        var list = panel.AddList();
        var (left, right) = list.AddColumns();
        options.sounds = left.AddToggleRow(LocKey.KTR.SOUNDS, Icons.SoundOn);
        options.hints = left.AddToggleRow(LocKey.KTR.AUTO_HINTS, Icons.Hint);
        options.lessMotion = right.AddToggleRow(LocKey.KTR.SETTINGS_REDUCE_ANIMATIONS, Icons.Moon);
        options.highlighting = right.AddToggleRow(LocKey.Game.CARD_HIGHLIGHTING_SETTING, Icons.CardFace);
        // OptionsController casts the selector's number to KTRScreenOrientation and back, so keep
        // the order of these labels in step with that enum.
        options.orientation = list.AddRow(LocKey.KTR.ORIENTATION, Icons.Replay).AddSelector(
            [LocKey.KTR.PORTRAIT, LocKey.KTR.LANDSCAPE, LocKey.KTR.AUTO], width: 800);

        var buttons = panel.AddButtonRow();
        options.reset = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.RESET);
        options.done = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.DONE);
    }
}
