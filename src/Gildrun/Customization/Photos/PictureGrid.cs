using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>
/// A tile for each folder and each picture. There may be thousands: tiles are made as the player gets to them, and small
/// pictures are read beside the game.
/// </summary>
sealed class PictureGrid : Component, IEachFrame
{
    const int TilesAtOnce = 40;
    const int MostReaders = 2;

    readonly Queue<Action> toCome = [];
    readonly List<PictureTile> unread = [];
    ScrollView view = null!;
    int readers;

    /// <summary>Hear which folder or file the player wants.</summary>
    public Action<string>? FolderChosen { get; set; }
    public Action<string>? PictureChosen { get; set; }

    public void Show(FolderContent content)
    {
        foreach (var tile in Object.Children.ToArray()) tile.Destroy();
        unread.Clear();
        toCome.Clear();
        foreach (var folder in content.Folders)
            toCome.Enqueue(() => PictureListView.AddFolder(Object, folder.Name).Clicked.Add(() => FolderChosen?.Invoke(folder.FullName)));
        foreach (var file in content.Pictures) toCome.Enqueue(() => AddPicture(file));
        view.Stop();
        view.VerticalPosition = 1;
        AddTiles();
        // With fewer tiles than columns each would be wider than its picture, and take clicks there.
        for (var cell = content.Folders.Length + content.Pictures.Length; cell < PictureListView.Columns; cell++) SceneObject.ForInterface("Room", Object);
    }

    void IEachFrame.EachFrame()
    {
        if (toCome.Count == 0) return;

        var below = view.Content.Size.Y - view.Viewport.Size.Y - view.Content.AnchoredPosition.Y;
        if (below < view.Viewport.Size.Y) AddTiles();
    }

    protected override void OnCreated() => view = Object.GetInParents<ScrollView>()!;

    void AddTiles()
    {
        for (var i = 0; i < TilesAtOnce && toCome.TryDequeue(out var add); i++) add();
        ReadNext();
    }

    void AddPicture(FileInfo file)
    {
        var (button, tile) = PictureListView.AddPicture(Object, file.Name);
        tile.File = file;
        button.Clicked.Add(() => PictureChosen?.Invoke(file.FullName));
        if (tile.CanBeRead) unread.Add(tile);
        else tile.Show(null);
    }

    void ReadNext()
    {
        while (readers < MostReaders && unread.Count > 0)
        {
            // The player may have gone far down at once.
            var tile = unread.Find(IsInView) ?? unread[0];
            unread.Remove(tile);
            readers++;
            KTRImagePickerHandler.LoadSmall(tile.File.FullName, tile.Rect.Size * KTRUIManager.instance.GetCanvasScaleFactor(), photo =>
            {
                readers--;
                if (tile.Exists()) tile.Show(photo);
                else photo?.DestroyNow();
                if (this.Exists()) ReadNext();
            });
        }
    }

    bool IsInView(PictureTile tile) => view.Viewport.GetWorldSpaceRect().Overlaps(tile.Rect.GetWorldSpaceRect());
}
