/*
 * Takes the player's own photos from the choice of a file to the card back or background made of
 * them, and checks the list in which they are chosen. Drop opens that list and lets a file fall on
 * the window, and WaitFor runs the stage until the next view is up. FourColors paints each quarter
 * in its own colour and Corners reads them back, which shows whether a photo was turned or
 * mirrored. The game's kept files outlast a stage, so Dispose deletes them after closing it.
 */
using Gildrun.CardGame;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Customization;

public sealed class PhotoTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1), Yellow = new(1, 1, 0);

    /// <summary>
    /// Tests use the positions: 0 is the card back, 1 and 2 the landscape background and its
    /// thumbnail, 3 and 4 the portrait one and its thumbnail.
    /// </summary>
    static readonly string[] kept =
    [
        KTRCustomCardBackDefinition.GetCustomCardBackFilePath(),
        KTRCustomBackgroundDefinition.GetLandscapeName(), KTRCustomBackgroundDefinition.GetLandscapeThumbnailName(),
        KTRCustomBackgroundDefinition.GetPortraitName(), KTRCustomBackgroundDefinition.GetPortraitThumbnailName(),
    ];

    readonly string file = Path.GetTempFileName();
    GameStage stage = new(320, 200, "--deal", "12");

    public PhotoTests() => stage.FinishDeal();

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose()
    {
        stage.Dispose();
        // File.Delete accepts a file that isn't there, so a test need not have made them all.
        foreach (var photo in kept.Append(file)) File.Delete(photo);
    }

    [Fact]
    public void A_photo_becomes_the_card_back_as_it_was_previewed()
    {
        File.WriteAllBytes(file, FourColors(300, 300).EncodePng());
        Drop(CustomizationType.CardBack);
        var view = WaitFor<KTRCustomImageRepositionerController>().currentlyDisplayedElement;
        for (var i = 0; i < 3; i++) view.rotateButton.OnPointerClick(new());
        view.doneButton.OnPointerClick(new());
        stage.RunUntil(static () => Logic.currentCardBack is KTRCustomCardBackDefinition);

        // Three quarters with the clock.
        var back = Read(kept[0]);
        Assert.Equal(new Vector2(102, 152), back.Size);
        // The photo starts with red and green above blue and yellow. Three quarter turns with the
        // clock equal one against it, so green moves from the upper right to the upper left and
        // yellow takes its place.
        Assert.Equal([Green, Yellow, Red, Blue], Corners(back));

        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        Assert.IsType<KTRCustomCardBackDefinition>(Logic.currentCardBack);

        // The file may go at any time. Until the next start the cards wear what was in it.
        File.Delete(kept[0]);
        Assert.NotNull(Logic.currentCardBack.LoadDrawing(""));
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        stage.RunFor(1);
        // At the next start the missing file leads back to card back 0, and the player is told in
        // a message box.
        Assert.Equal(0, Logic.currentCardBack.UniqueId);
        Assert.True(UIManager.instance.IsShowingUI<KTRMessageBoxController>());
    }

    /// <summary>
    /// Two points of the frame are followed in two ways, by the formula of the crop and through the
    /// scene, and both must arrive at the same place in the photo.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 1, 0)]
    [InlineData(1.5f, 1, 90)]
    [InlineData(900, 1, 0)]   // corners in the far distance would bend what is seen
    [InlineData(900, 1, 270)]
    public void A_frame_shows_the_part_that_was_chosen(float width, float height, float rotation)
    {
        var frame = SceneObject.MakeForInterface("Frame", UIManager.instance.uiRoot.Object, static made => made.Add<CroppedPhoto>()).Get<CroppedPhoto>()!;
        frame.Rect.SizeOffset = new(100);
        frame.Crop = new(new(width, height), rotation, new(0.3f, -0.2f));

        var shown = frame.Object.Children[0].Get<Picture>()!;
        var (sin, cos) = MathF.SinCos(rotation * MathF.PI / 180);
        foreach (var point in (Vector2[])[new(0.1f, 0.2f), new(0.6f, 0.3f)])
        {
            // Takes the point from the middle of the frame, adds the offset, turns it and divides
            // by the scale. With 90 degrees and a scale of 1.5 × 1, the point (0.6, 0.3) becomes
            // (0.4, -0.4), then (0.4, 0.4), and ends at about (0.77, 0.9).
            var way = point - new Vector2(0.5f) + frame.Crop.offset;
            var expected = new Vector2(cos * way.X - sin * way.Y, sin * way.X + cos * way.Y) / frame.Crop.scale + new Vector2(0.5f);
            // The same point through the scene: from the frame to the world, into the turned
            // picture, and on to its texture coordinates.
            var world = frame.Transform.ToWorld(new((point - new Vector2(0.5f)) * 100, 0));
            var part = shown.Transform.ToLocal(world) / new Vector3(shown.Rect.Size, 1);
            var actual = shown.Coordinates.Min + (new Vector2(part.X, part.Y) + new Vector2(0.5f)) * shown.Coordinates.Size;
            Assert.True(Vector2.Distance(expected, actual) < 1e-3f, $"{expected}, not {actual}");
        }
        // A scale of 900 on a frame of 100 would need a picture 90,000 wide. Beyond the limit the
        // coordinates have to be narrowed instead.
        Assert.True(MathF.Max(shown.Rect.Size.X, shown.Rect.Size.Y) <= 10_000);
    }

    [Fact]
    public void A_background_is_as_large_as_the_display_and_not_distorted()
    {
        File.WriteAllBytes(file, FourColors(640, 400).EncodePng());
        Drop(CustomizationType.Backgrounds);
        WaitFor<KTRCustomImagePreviewController>().currentlyDisplayedElement.acceptButton.OnPointerClick(new());
        stage.RunUntil(static () => Logic.currentBackground is KTRCustomBackgroundDefinition);

        var (landscape, portrait) = (Read(kept[1]), Read(kept[3]));
        Assert.Equal((new Vector2(1920, 1080), new Vector2(1080, 1920)), (landscape.Size, portrait.Size));
        Assert.Equal([Red, Green, Blue, Yellow], Corners(landscape));
        // The upright picture is cut from a wide photo. All four colours still stand at its
        // corners only if the cut is taken around the middle.
        Assert.Equal([Red, Green, Blue, Yellow], Corners(portrait));
        Assert.Equal(new Vector2(256), Read(kept[2]).Size);

        // Files may go at any time; until the next start the photo stays.
        foreach (var gone in kept) File.Delete(gone);
        var background = Logic.currentBackground;
        Assert.NotNull(background.DrawAsset(background.GetCustomizationUIAssetNames()[0], 30, 20));
    }

    [Fact]
    public void What_is_no_picture_is_refused_in_a_sentence_and_the_list_stays()
    {
        File.WriteAllText(file, "no picture");
        Drop(CustomizationType.CardBack);
        WaitFor<KTRMessageBoxController>();
        // The list must remain behind the message so that another file can be chosen.
        Assert.True(UIManager.instance.IsShowingUI<PictureListController>());
        Assert.Equal(0, Logic.currentCardBack.UniqueId);
    }

    [Fact]
    public void A_folder_shows_its_newest_pictures_first_and_damaged_ones_by_name()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // The higher the number, the older the file. Three bytes are no picture, but the name
            // ends like one, so each gets a tile.
            for (var i = 0; i < 200; i++) Add($"{i}.png", [1, 2, 3], daysAgo: i + 1);
            Add("newest.png", FourColors(90, 60).EncodePng(), daysAgo: 0);
            // Neither the empty file nor the text file may be listed, which leaves 201 tiles with
            // the newest one.
            Add("empty.jpg", [], daysAgo: 0);
            Add("letter.txt", [1], daysAgo: 0);
            var grid = OpenList();
            grid.Show(FolderContent.Read(folder.FullName)!);
            // Pictures are read after their tiles appear. This waits until the first shows its
            // texture and the second, a damaged one, its name.
            stage.RunUntil(() => Tiles().Skip(1).First().nameplate.Active && Tiles().First().shown.Texture is not null);

            Assert.Equal(["newest.png", "0.png", "1.png"], Tiles().Take(3).Select(static tile => tile.File.Name));
            Assert.False(Tiles().First().nameplate.Active);
            // Others are made on the way down.
            Assert.True(Tiles().Count() < 201);
            stage.RunUntil(() =>
            {
                // Scrolls to the bottom on every pass, because the tiles added there move the end
                // further down.
                grid.Object.GetInParents<ScrollView>()!.VerticalPosition = 0;
                return Tiles().Count() == 201;
            });

            IEnumerable<PictureTile> Tiles() => grid.Object.AllInChildren<PictureTile>(inactiveToo: false);
        }
        finally
        {
            folder.Delete(recursive: true);
        }

        void Add(string name, byte[] content, int daysAgo)
        {
            var path = Path.Combine(folder.FullName, name);
            File.WriteAllBytes(path, content);
            // The order depends on this time, not on the order in which the files are written.
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddDays(-daysAgo));
        }
    }

    [Fact]
    public void Nothing_beside_the_only_picture_of_a_folder_takes_clicks()
    {
        var grid = OpenList();
        grid.Show(new(new(Path.GetTempPath()), [], [new(file)]));
        stage.RunFor(0.1f);
        var button = grid.Object.AllInChildren<KTRTMPButton>(inactiveToo: false).Single();
        // A single tile must not be stretched across the row, where it would take clicks meant for
        // nothing.
        Assert.True(button.Rect.Size.X < grid.Rect.Size.X / 3);
    }

    [Fact]
    public void Where_a_folder_has_gone_the_one_above_is_shown()
    {
        var folder = Path.TrimEndingDirectorySeparator(Path.GetTempPath());
        // Neither "stick" nor "photos" is there, so Read has to climb two levels. The separator is
        // trimmed because the paths are compared as text.
        Assert.Equal(folder, FolderContent.Read(Path.Combine(folder, "stick", "photos"))!.Folder!.FullName);
    }

    [Fact]
    public void All_drives_stand_above_their_folders()
    {
        var drives = FolderContent.Read(FolderContent.Drives)!;
        Assert.Contains(drives.Folders, static drive => drive.FullName == Path.GetPathRoot(Path.GetTempPath()));
        // The list of drives is the top, so the way up ends here.
        Assert.Null(FolderContent.Above(drives.Folder));
    }

    [Fact]
    public void A_photo_that_can_not_be_saved_changes_nothing_and_says_so()
    {
        // In the way of the file.
        Directory.CreateDirectory(kept[0]);
        try
        {
            File.WriteAllBytes(file, FourColors(30, 30).EncodePng());
            Drop(CustomizationType.CardBack);
            // The photo itself is good; only writing it can fail, since a folder has the name of
            // its file.
            WaitFor<KTRCustomImageRepositionerController>().currentlyDisplayedElement.doneButton.OnPointerClick(new());
            WaitFor<KTRMessageBoxController>();
            Assert.Equal(0, Logic.currentCardBack.UniqueId);
        }
        finally
        {
            // Has to happen here, as Dispose uses File.Delete, which can't remove a folder.
            Directory.Delete(kept[0]);
        }
    }

    // With what stands in the player's own folder, which would else take the place of what a test shows.
    PictureGrid OpenList()
    {
        UIManager.instance.PickCustomImage(CustomizationType.CardBack, static () => { });
        var view = WaitFor<PictureListController>().currentlyDisplayedElement;
        stage.RunUntil(() => view.folder.Text != "");
        return view.grid;
    }

    void Drop(CustomizationType type)
    {
        UIManager.instance.PickCustomImage(type, static () => { });
        // The list needs a moment to open before it can receive the file.
        stage.RunFor(0.5f);
        stage.Host.Send(HostEvent.Drop(file));
    }

    T WaitFor<T>() where T : class, KTRIPresentableUIView
    {
        stage.RunUntil(static () => UIManager.instance.IsShowingUI<T>());
        // Runs on for half a second so that callers can press the buttons of the view right away.
        stage.RunFor(0.5f);
        return UIManager.instance.GetShowingUI<T>()!;
    }

    /// <summary>
    /// Rows count from the bottom, so red and green are the upper half.
    /// </summary>
    static Texture FourColors(int width, int height)
    {
        var photo = new Texture(width, height);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++) photo.SetPixel(x, y, y >= height / 2 ? x < width / 2 ? Red : Green : x < width / 2 ? Blue : Yellow);
        return photo;
    }

    static Texture Read(string path)
    {
        // Decode replaces this size with that of the file, on which the tests of Size rely.
        var photo = new Texture(1, 1);
        Assert.True(photo.Decode(File.ReadAllBytes(path)));
        return photo;
    }

    /// <summary>From the upper left to the lower right. A JPEG's colours are not exact.</summary>
    static Color[] Corners(Texture photo)
    {
        // Looks a tenth of the way in, at 10 and 92 for a width of 102: away from the edge and far
        // from the middle, where the colours meet.
        int left = photo.Width / 10, right = photo.Width - left, bottom = photo.Height / 10, top = photo.Height - bottom;
        return [At(left, top), At(right, top), At(left, bottom), At(right, bottom)];

        // Each channel is rounded to 0 or 1, so a red of 0.97 equals the pure one.
        Color At(int x, int y) => photo.GetPixel(x, y) is var color ? new(MathF.Round(color.R), MathF.Round(color.G), MathF.Round(color.B)) : default;
    }
}
