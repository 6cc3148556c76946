/*
 * Builds the popup's two columns, each with a card picture above a text button, and hands the four
 * buttons to KTRGenderPickerController through the elements.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A Queen and a King, with the two forms of the title below them.</summary>
static class GenderPickerView
{
    const float CardHeight = 460, CardWidth = 307, CardMargin = 40;

    /// <summary>
    /// With the same frame in all four places and no sinking, the felt under a card looks alike in
    /// each state.
    /// </summary>
    static readonly Skin felt = new(Frames.Felt, Frames.Felt, Frames.Felt, Frames.Felt, Style.Ink) { Sinks = 0 };

    public static readonly Template<KTRGenderPickerElements> Any = Template.For<KTRGenderPickerElements>("Titles for women and men", static picker =>
    {
        var panel = picker.AddPanel(LocKey.KTR.GENDER_PICKER_TITLE);
        panel.AddBody(LocKey.KTR.GENDER_PICKER_BODY);
        var (left, right) = panel.AddColumns(Style.ButtonGap);
        picker.buttonImageFemale = AddCard(left, "h12");
        // This caption and its male counterpart are general words; the controller replaces them
        // once the player has a title.
        picker.buttonFemale = left.AddButton(ButtonStyle.Ivory, LocKey.KTR.PROGRESSION_FEMALE);
        picker.buttonImageMale = AddCard(right, "s13");
        picker.buttonMale = right.AddButton(ButtonStyle.Ivory, LocKey.KTR.PROGRESSION_MALE);
    });

    static KTRTMPButton AddCard(SceneObject column, string card) =>
        column.AddPressable<KTRTMPButton>(felt, new(CardMargin), 0, (made, _) =>
        {
            made.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
            // The margin counts on both sides: 460 + 2 * 40 makes 540 high.
            made.TakeSize(0, CardHeight + 2 * CardMargin).FlexibleWidth = 1;
            made.AddPicture(Resources.Load<Sprite>($"Images/Cards/standard/{card}"), CardWidth, CardHeight);
        });
}
