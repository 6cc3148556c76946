/*
 * Builds the controls of rows and panels and returns the component that a caller goes on working
 * with. Switches and ticks put their KTRToggle on the row itself, which must already have a
 * FadingFace; the other controls are elements of their own below the given parent. Starting values
 * of switches, ticks and sliders go in through SetSilently while the control is being built.
 * AddProgress and AddMeter share the ground made by AddTrack and differ in what fills it.
 * AddSelector gets its toggles from AddOption, and AddBadge leaves its contents to BuildBadge,
 * which works on an object that exists already.
 */
namespace Gildrun.Ui.Kit;

/// <summary>Switches, selectors, sliders, bars and badges.</summary>
public static class Controls
{
    const float ToggleWidth = 148, ToggleHeight = 80, KnobWidth = 62, KnobHeight = 66;
    const float SliderWidth = 500, SliderKnobWidth = 64, SliderKnobHeight = 70, SliderLine = 16;
    const float SelectorInset = 6, ThumbLip = 5;
    const float ProgressInset = 4;

    /// <summary>For a picture that shows where a click would go.</summary>
    public static readonly StateColors OnlyUnderPointer = new(Style.Unseen, Color.White, Color.White, Style.Unseen, Style.Unseen);

    /// <summary>
    /// An option stays on one line, so a long word may shrink to 30 instead of wrapping.
    /// </summary>
    static readonly TextStyle optionText = Style.SecondText with { Font = Style.RowText.Font, Align = TextAlign.Center, Wraps = false, SmallestSize = 30 };
    static readonly TextStyle badgeText = Style.ButtonText with { Size = 36, Align = TextAlign.Center, SmallestSize = 0 };

    /// <summary>A switch at the end of a row, which a click anywhere on the row turns.</summary>
    internal static KTRToggle AddSwitch(this SceneObject row, bool isOn)
    {
        // This child is the part that is seen. The toggle goes on the row further down, which is
        // why a click beside the switch counts too.
        var made = SceneObject.ForInterface("Switch", row);
        made.TakeSize(ToggleWidth, ToggleHeight);
        made.Add<Picture>(track => track.Sprite = Frames.ToggleOff);
        var mark = made.AddCover("On", Frames.ToggleOn);
        var knob = SceneObject.ForInterface("Knob", made);
        knob.Rect.SizeOffset = new(KnobWidth, KnobHeight);
        knob.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (Frames.ToggleKnob, false));
        // Leaves a square for the tick: 62 - 11 - 11 = 40 wide and 66 - 15 - 11 = 40 high. The
        // larger distance at the bottom puts it 2 above the middle of the knob.
        var tick = knob.AddCover("Tick", Icons.Check, 11, 15, 11, 11);
        tick.Color = Style.Moss;
        var toggle = row.Add<KTRToggle>(toggle =>
        {
            (toggle.Colors, toggle.CanBeSelected, toggle.Mark) = (StateColors.None, false, mark);
            toggle.SetSilently(isOn);
            toggle.Clicked.Add(ControlSounds.PlaySwitch);
        });
        var group = made.Add<Group>();
        // Toggle and face refer to each other, so the toggle is made first and gets its face
        // afterwards. Without a FadingFace on the row, the face would be handed null here.
        toggle.Face = made.Add<ToggleFace>(face =>
            (face.Toggle, face.Row, face.Knob, face.Tick, face.Group) = (toggle, row.Get<FadingFace>()!, knob.Rect, tick, group));
        return toggle;
    }

    /// <summary>A tick at the end of a row, for the one that is chosen.</summary>
    internal static KTRToggle AddTick(this SceneObject row, bool isOn)
    {
        var tick = row.AddIcon(ImageBanks.Selected[ImageBanks.SelectedImages.Selected]!, Style.RowIcon, Style.Moss);
        // The tick serves as the mark of the toggle, while ChoiceFace changes the ground of the
        // row under the pointer. The order matters little here, as the face needs no reference to
        // the toggle.
        return row.Add<KTRToggle>(toggle =>
        {
            (toggle.Colors, toggle.CanBeSelected, toggle.Mark, toggle.Face) = (StateColors.None, false, tick, new ChoiceFace(row.Get<FadingFace>()!));
            toggle.SetSilently(isOn);
            toggle.Clicked.Add(ControlSounds.PlaySwitch);
        });
    }

    /// <summary>
    /// Shows two or more options, of which one is chosen. It is at least this wide, and wider for longer words; without a
    /// width it takes the room that is left.
    /// </summary>
    public static KTRToggleGroup AddSelector(this SceneObject parent, IReadOnlyList<Wording> options, int chosen = 0, float width = 0) =>
        parent.AddElement("Selector", made =>
        {
            // TakeSize makes the width both minimum and preferred. The next line unsets the
            // preferred one, so that 600 is a lower limit and longer words can widen the selector.
            // With a width of 0 no minimum is set, and FlexibleWidth 1 claims the room that is
            // left.
            var size = made.TakeSize(width, Style.SelectorHeight);
            (size.PreferredWidth, size.FlexibleWidth, size.FlexibleHeight) = (LayoutSize.Unset, width > 0 ? 0 : 1, 0);
            made.Add<Picture>(track => track.Sprite = Frames.SelectorTrack);
            made.Add<KTRDynamicGridGroupLayout>(grid =>
            {
                // The top gets 8 and the other three sides 6, as the last number of a Border is
                // its top.
                grid.Padding = new(SelectorInset, SelectorInset, SelectorInset, SelectorInset + 2);
                (grid.columnConstraint, grid.rowConstraint) = (0, 1);
            });
            made.Add<KTRToggleGroup>(group =>
            {
                // Three toggles are made however many options there are: one for each end and one
                // for the middle.
                group.leftEndToggle = AddOption(made);
                group.middleToggle = AddOption(made);
                group.rightEndToggle = AddOption(made);
                group.Face = new SelectorFace(made);
                // Comes last, when the toggles and the face are in place. It takes the plain texts
                // and the index of the chosen one, counted from 0.
                group.Populate([.. options.Select(static option => option.Text)], chosen);
            });
        }).Get<KTRToggleGroup>()!;

    public static Slider AddSlider(this SceneObject parent, float value = 0, float min = 0, float max = 1, float width = SliderWidth) =>
        parent.AddElement("Slider", made =>
        {
            made.TakeSize(width, SliderKnobHeight + Style.Near);
            // Wider than the line, so that the ends are easy to hit.
            made.Add<HitArea>();
            var line = SceneObject.ForInterface("Line", made);
            (line.Rect.AnchorMin, line.Rect.AnchorMax) = (new(0, 0.5f), new(1, 0.5f));
            // The line spans its parent less one knob width: 500 - 64 = 436. A knob whose middle
            // runs from end to end of it thus stays inside the element, with 32 to spare on either
            // side.
            line.Rect.SizeOffset = new(-SliderKnobWidth, SliderLine);
            // It goes on below the knob, so that sliders and bars are equally long.
            line.AddCover("Track", Frames.SliderTrack, -SliderKnobWidth / 2, 0, -SliderKnobWidth / 2);
            // Overhangs on the left by 32, to begin where the track begins. The right side has no
            // overhang, since that end is the one that shows the value.
            var fill = line.AddCover("Fill", Frames.SliderFill, -SliderKnobWidth / 2);
            // A child of the line and not of the element, so that its place is measured along the
            // shortened 436.
            var knob = SceneObject.ForInterface("Knob", line);
            (knob.Rect.SizeOffset, knob.Rect.AnchoredPosition) = (new(SliderKnobWidth, SliderKnobHeight), new(0, -3));
            var handle = knob.Add<Picture>(picture => picture.TakesHits = false);
            made.Add<Slider>(slider =>
            {
                (slider.Min, slider.Max, slider.CanBeSelected) = (min, max, false);
                (slider.Colors, slider.Face) = (StateColors.None, new SliderFace(fill, handle));
                (slider.Fill, slider.Handle) = (fill.Rect, knob.Rect);
                // Follows the range, the fill and the handle, so that the slider has them all when
                // it gets its value.
                slider.SetSilently(value);
            });
        }).Get<Slider>()!;

    /// <summary>Shows how much of something is done, from 0 to 1.</summary>
    public static KTRHorizontalFill AddProgress(this SceneObject parent, float value = 0, float height = Style.ProgressHeight, bool isNight = false) =>
        parent.AddTrack(height, isNight ? Frames.NightProgressTrack : Frames.ProgressTrack, made =>
        {
            var bar = SceneObject.ForInterface("Fill", made);
            bar.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (Frames.ProgressFill, false));
            // The minimum width equals the height inside the padding: a bar 40 high gives 40 - 2 *
            // 4 = 32. The amount is set after both, so that they are known when it arrives.
            bar.Add<KTRHorizontalFill>(fill =>
            {
                (fill.minimumWidth, fill.padding) = (height - 2 * ProgressInset, new(ProgressInset));
                fill.FillAmount = value;
            });
        }).GetInChildren<KTRHorizontalFill>(inactiveToo: true)!;

    /// <summary>A bar like that of <see cref="AddProgress"/> for what moves sliders.</summary>
    public static Slider AddMeter(this SceneObject parent, float value = 0, float height = Style.ProgressHeight) =>
        parent.AddTrack(height, Frames.ProgressTrack, made =>
        {
            // The fill is stretched inside this room and not inside the track, which keeps the
            // distance of 4 to the edges at any value.
            var room = SceneObject.ForInterface("Room", made);
            room.Rect.Fill(ProgressInset, ProgressInset, ProgressInset, ProgressInset);
            var fill = room.AddCover("Fill", Frames.ProgressFill);
            // Not interactable and without a handle, as it displays a value and takes no input.
            // Min and Max stay at the defaults of Slider, unlike in AddSlider.
            made.Add<Slider>(slider =>
            {
                (slider.Interactable, slider.Colors, slider.Fill) = (false, StateColors.None, fill.Rect);
                slider.SetSilently(value);
            });
        }).Get<Slider>()!;

    /// <summary>A year between two arrows.</summary>
    public static YearSelector AddYearSelector(this SceneObject parent) => parent.AddElement("Year", static made =>
    {
        made.StandInRow(Style.Gap, ChildAlignment.MiddleCenter);
        made.Add<YearSelector>(selector =>
        {
            // The three are made in the order in which they stand in the row, and the fields are
            // filled before the first hook of the selector runs. The year is empty until something
            // writes it.
            selector.previousYearButton = made.AddRoundButton(ButtonStyle.Ivory, Icons.Back, Style.CloseButton);
            selector.yearText = made.AddLine(Style.ValueText, "", Style.Spruce);
            selector.nextYearButton = made.AddRoundButton(ButtonStyle.Ivory, Icons.Forward, Style.CloseButton);
        });
    }).Get<YearSelector>()!;

    /// <summary>A number or a short word that calls for attention, in a row. On a button it is a <see cref="KTRBadge"/>.</summary>
    public static Label AddBadge(this SceneObject parent, Wording text)
    {
        Label label = null!;
        // AddElement returns the object and not the label, so the callback carries the label out.
        // This relies on the callback having run by the time AddElement returns.
        parent.AddElement("Badge", made => label = made.BuildBadge(text));
        return label;
    }

    internal static Label BuildBadge(this SceneObject badge, Wording text)
    {
        // The minimum width equals the height, so that a single digit doesn't make the badge
        // narrower than it is high. Longer words widen it, with 18 on either side of them.
        badge.TakeSize(0, Style.BadgeHeight).MinWidth = Style.BadgeHeight;
        badge.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (Frames.Badge, false));
        badge.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(18, 0, 18, 0);
        return badge.AddLine(badgeText, text, Color.White);
    }

    static SceneObject AddTrack(this SceneObject parent, float height, Sprite track, Action<SceneObject> addFill) =>
        parent.AddElement("Progress", made =>
        {
            // In rows all bars begin at one line, whatever stands before them.
            var isInRow = parent.Get<HorizontalGroup>().Exists();
            // In a row the bar is fixed at 500, the default width of a slider, and takes no spare
            // room. Elsewhere the width is left open and FlexibleWidth 1 lets it spread.
            made.TakeSize(isInRow ? SliderWidth : 0, height).FlexibleWidth = isInRow ? 0 : 1;
            made.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (track, false));
            // Runs inside the build, so the fill is complete before the first hook of the element.
            // Both callers then fetch their component from the finished element.
            addFill(made);
        });

    static KTRToggle AddOption(SceneObject selector) => selector.AddElement("Option", static made =>
    {
        // The covers made below take no hits, so this gives the whole option an area to click.
        made.Add<HitArea>();
        made.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(Style.Near, ThumbLip, Style.Near, 0);
        // Hover, thumb and label are made in this order so that the words lie on top. The two
        // pictures are covers that the row doesn't place, which leaves the label as its one placed
        // child.
        var hover = made.AddCover("Hover", Frames.SelectorThumbDisabled);
        var thumb = made.AddCover("Thumb", Frames.SelectorThumb);
        var label = made.AddLine(optionText, "", Style.Spruce);
        // Two pictures show two things: the thumb is the mark of the chosen option, and the hover
        // picture is tinted by OnlyUnderPointer, which leaves it unseen at rest.
        made.Add<KTRToggle>(toggle =>
        {
            (toggle.label, toggle.Mark, toggle.CanBeSelected) = (label, thumb, false);
            (toggle.Target, toggle.Colors) = (hover, OnlyUnderPointer);
            toggle.Clicked.Add(ControlSounds.PlaySwitch);
            toggle.colorTargets =
            [
                new()
                {
                    // The label changes with the thumb: ivory on it, spruce off it. An inactive
                    // option keeps the ivory while it is on and pales to DisabledInk while it is
                    // off.
                    graphic = label, activeOnColor = Style.Ivory, activeOffColor = Style.Spruce,
                    inactiveOnColor = Style.Ivory, inactiveOffColor = Style.DisabledInk,
                },
            ];
        });
    }).Get<KTRToggle>()!;
}
