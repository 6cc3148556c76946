using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>Lets the player choose a picture among the files on the disk, or drop one on the window.</summary>
public sealed class PictureListController : PopupUI<PictureListElements>
{
    // More rows than anybody looks through would take long to make.
    const int MostRows = 300;

    static readonly string[] endings = [".png", ".jpg", ".jpeg", ".webp", ".bmp", ".gif"];
    static readonly EnumerationOptions visible = new() { AttributesToSkip = FileAttributes.Hidden | FileAttributes.System };

    // The second half of a double click on a folder would open whatever stands in its place now.
    const float DoubleClickTime = 0.3f;

    bool isPicking;
    double filledAt;

    /// <summary>Hears the picture, which belongs to the listener then. The list has gone.</summary>
    public Action<Texture>? onPicked { get; set; }

    protected override IReadOnlyList<Template<PictureListElements>> layoutPrefabs => [PictureListView.Any];

    public override void ViewWasShown() => App.FileDropped = Pick;
    public override void ViewWillBeDismissed() => App.FileDropped = null;

    protected override void Connect(PictureListElements view) => ShowFolder(PicturesFolder);

    // Some accounts have no home.
    static string PicturesFolder =>
        Array.Find([FolderOf(Environment.SpecialFolder.MyPictures), FolderOf(Environment.SpecialFolder.UserProfile)], Directory.Exists)
        ?? Path.GetPathRoot(AppContext.BaseDirectory)!;

    static string FolderOf(Environment.SpecialFolder kind) => Environment.GetFolderPath(kind);

    void ShowFolder(string path)
    {
        var folder = new DirectoryInfo(path);
        DirectoryInfo[] folders;
        FileInfo[] pictures;
        try
        {
            folders = folder.GetDirectories("*", visible);
            pictures = folder.GetFiles("*", visible);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            SayThat(KTRLocalization.Get(LocKey.KTR.IMAGE_PICKER_PERMISSION_DESCRIPTION, Device.ProductName));
            return;
        }
        ForEachLayout(view =>
        {
            foreach (var row in view.list.Children) row.Destroy();
            view.folder.Text = folder.Name;
            if (folder.Parent is { } above) AddRow(view, above.Name, Icons.Back, () => ShowFolder(above.FullName));
            foreach (var inner in folders.OrderBy(static inner => inner.Name, StringComparer.CurrentCultureIgnoreCase).Take(MostRows))
                AddRow(view, inner.Name, Icons.Folder, () => ShowFolder(inner.FullName));
            // The newest is wanted most often.
            foreach (var picture in pictures.Where(IsPicture).OrderByDescending(static picture => picture.LastWriteTimeUtc).Take(MostRows))
                AddRow(view, picture.Name, Icons.Photo, () => Pick(picture.FullName));
            view.list.GetInParents<ScrollView>()!.VerticalPosition = 1;
        });
        filledAt = Clock.RealTime;
    }

    void Pick(string path)
    {
        // Of several files that are dropped together, the first one counts.
        if (isPicking) return;

        isPicking = true;
        // What was said about another file.
        KTRUIManager.instance.DismissToViewImmediately(this);
        KTRImagePickerHandler.Load(path, Take);
    }

    void Take(Texture? photo)
    {
        isPicking = false;
        if (!KTRUIManager.instance.IsViewDisplayed(this)) photo?.Destroy();
        else if (photo is null) SayThat(KTRLocalization.Get(LocKey.KTR.IMAGE_PICKER_UNREADABLE));
        else
        {
            Dismiss();
            onPicked?.Invoke(photo);
        }
    }

    void AddRow(PictureListElements view, string name, Sprite icon, Action choose) => view.list.AddLinkRow(name, icon).Clicked.Add(() =>
    {
        if (Clock.RealTime - filledAt > DoubleClickTime) choose();
    });

    static bool IsPicture(FileInfo file) => endings.Contains(file.Extension, StringComparer.OrdinalIgnoreCase);

    static void SayThat(string text) => KTRUIManager.instance.CreateMessageBox()
        .SetImage(MessageBoxImages.Warning)
        .SetMainText(text)
        .SetButton2(LocKey.KTR.OK)
        .Show();
}
