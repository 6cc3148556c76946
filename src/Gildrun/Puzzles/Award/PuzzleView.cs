/*
 * Builds the objects of the award screen and hands them to the fields of KTRPuzzleViewElements and
 * its KTRPuzzleProgressView. Any makes the board first and the buttons after it; BuildBoard makes
 * the sparks, the moving piece and the words, and calls AddPicture for the framed picture. Nothing
 * moves here: the parts get their size from Fit and their motion from the board. What is made
 * later lies over what was made before, so the order of the calls is part of the look.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Puzzles;

/// <summary>The look of a piece that finds its place: the picture in its frame, the piece above it, and words.</summary>
static class PuzzleView
{
    const float FrameWidth = 14;
    const float NameHeight = 0.1f;
    const float WordsWidth = 1900, WordsHeight = 220;

    /// <summary>
    /// Names stay on one line; a long one shrinks from 64 down to 32 instead of wrapping out of its
    /// plate.
    /// </summary>
    static readonly TextStyle nameText = Style.SectionText with { Size = 64, SmallestSize = 32, Align = TextAlign.Center, Wraps = false };

    public static readonly Template<KTRPuzzleViewElements> Any = Template.For<KTRPuzzleViewElements>("Puzzle piece", static screen =>
    {
        screen.board = screen.Object.AddElement("Board", BuildBoard).Get<KTRPuzzleProgressView>()!;
        var buttons = SceneObject.ForInterface("Buttons", screen.Object);
        screen.buttonsContainer = buttons.Add<Group>();
        // Only the spacing is set here, as Fit chooses between one column and one row by the room
        // beside the picture.
        screen.buttonsGrid = buttons.Add<KTRDynamicGridGroupLayout>(static grid => grid.spacing = new(Style.ButtonGap));
        screen.cancelButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CLOSE);
        screen.previewButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.PREVIEW, Icons.Photo);
    });

    static void BuildBoard(SceneObject made)
    {
        made.Rect.Fill();
        made.Add<KTRPuzzleProgressView>(view =>
        {
            view.everything = made.Add<Group>(static group => group.TakesHits = false);
            view.puzzleCompleteLoopParticleSystem = made.AddSparks(static sparks =>
            {
                (sparks.Rate, sparks.Duration, sparks.Shape, sparks.BoxSize) = (9, KTRTweenerBase.TimeToRest, ParticleShape.Box, new(2000, 1900));
                (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(40, 110), new(10, 60), new(1.2f, 2.4f));
            });
            // After the loop of sparks, which thus glows behind the picture, and before the piece,
            // which has to fly over it.
            AddPicture(made, view);
            view.pieceAwardParticleSystem = made.AddSparks(static sparks =>
                (sparks.Burst, sparks.Radius, sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (24, 220, new(60, 150), new(500, 1100), new(0.5f, 1)));
            // Made before the piece, so that the shadow falls beneath it and still on the picture.
            view.pieceShadow = AddCut(made, "Shadow");
            view.pieceShadow.Color = Color.FromHex("#04110F").WithAlpha(0.35f);
            view.piece = AddCut(made, "Piece");
            // Later than the piece, so these sparks burst over it when it lands, while those of
            // the award come from behind it.
            view.pieceAwardLandingParticleSystem = made.AddSparks(static sparks =>
                (sparks.Burst, sparks.Radius, sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (16, 160, new(40, 110), new(200, 600), new(0.4f, 0.8f)));
            view.puzzleCompleteParticleSystem = made.AddSparks(static sparks =>
                (sparks.Burst, sparks.Radius, sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (60, 700, new(60, 190), new(500, 1500), new(0.7f, 1.5f)));
            // Empty until the board has something to say. It is made last, so no sparks cover the
            // words.
            view.awardText = made.AddLine(Style.DisplayText with { Align = TextAlign.Center, Wraps = false, SmallestSize = 64 }, "", Style.LightGold);
            view.awardText.Rect.SizeOffset = new(WordsWidth, WordsHeight);
        });
    }

    static void AddPicture(SceneObject made, KTRPuzzleProgressView view)
    {
        var container = SceneObject.ForInterface("Picture", made);
        (view.puzzleContainer, view.boardGroup) = (container.Rect, container.Add<Group>());
        // The whole picture lies under the pieces, and both fill the container, so that they match
        // at any size.
        view.complete = AddCut(container, "Finished");
        view.board = AddCut(container, "Pieces");
        view.complete.Rect.Fill();
        view.board.Rect.Fill();
        // The anchors span the full width and the lowest tenth of the picture, so the plate grows
        // with it: 100 high on a picture of 1000. Its group lets ground and name fade as one.
        view.puzzleName = container.AddElement("Name", static plate =>
        {
            (plate.Rect.AnchorMin, plate.Rect.AnchorMax, plate.Rect.SizeOffset) = (Vector2.Zero, new(1, NameHeight), Vector2.Zero);
            plate.Rect.AnchoredPosition = Vector2.Zero;
            plate.Add<Picture>(static ground => (ground.Color, ground.TakesHits) = (Style.Night.WithAlpha(0.7f), false));
            plate.Add<Group>();
        }).Get<Group>()!;
        view.puzzleNameText = view.puzzleName.Object.AddLine(nameText, "", Style.Ivory);
        view.puzzleNameText.Rect.Fill();
        // Negative insets put the frame 14 units outside the picture, so that it hides nothing of
        // the pieces at the edge. It comes last, over the name plate.
        container.AddCover("Frame", Frames.PictureFrame, -FrameWidth, -FrameWidth, -FrameWidth, -FrameWidth);
    }

    // What shines by itself has a material of its own.
    static Picture AddCut(SceneObject parent, string name)
    {
        var holder = SceneObject.ForInterface(name, parent);
        return holder.Add<Picture>(static picture => (picture.Material, picture.TakesHits) = (new(ShaderProgram.Flash), false));
    }
}
