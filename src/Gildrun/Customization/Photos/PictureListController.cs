using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>Lets the player choose a picture among the files on the disk, or drop one on the window.</summary>
public sealed class PictureListController : PopupUI<PictureListElements>
{
    // The second half of a double click on a folder would open whatever stands in its place now.
    const float DoubleClickTime = 0.3f;

    bool isPicking;
    double filledAt;
    string wantedFolder = "";
    string? above;

    /// <summary>Hears the picture, which belongs to the listener then. The list has gone.</summary>
    public Action<Texture>? onPicked { get; set; }

    protected override IReadOnlyList<Template<PictureListElements>> layoutPrefabs => [PictureListView.Any];

    public override void ViewWasShown() => App.FileDropped = Pick;
    public override void ViewWillBeDismissed() => App.FileDropped = null;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        var pictures = PicturesFolder;
        // There is a way out also where this one can't be opened.
        above = FolderContent.Above(new(pictures));
        GoTo(pictures);
    }

    protected override void Connect(PictureListElements view)
    {
        view.grid.FolderChosen = folder => UnlessDoubleClicked(() => GoTo(folder));
        view.grid.PictureChosen = picture => UnlessDoubleClicked(() => Pick(picture));
        view.up.Clicked.Add(() => GoTo(above!));
    }

    // Some accounts have no home.
    static string PicturesFolder =>
        Array.Find([FolderOf(Environment.SpecialFolder.MyPictures), FolderOf(Environment.SpecialFolder.UserProfile)], Directory.Exists)
        ?? Path.GetPathRoot(AppContext.BaseDirectory)!;

    static string FolderOf(Environment.SpecialFolder kind) => Environment.GetFolderPath(kind);

    void GoTo(string folder)
    {
        wantedFolder = folder;
        KTRImagePickerHandler.LookInto(folder, content =>
        {
            // The player may have gone on.
            if (!this.Exists() || folder != wantedFolder) return;

            if (content is null) SayThat(KTRLocalization.Get(LocKey.KTR.IMAGE_PICKER_PERMISSION_DESCRIPTION, Device.ProductName));
            else Show(content);
        });
    }

    void Show(FolderContent content)
    {
        above = FolderContent.Above(content.Folder);
        ForEachLayout(view =>
        {
            view.folder.Text = content.Folder?.Name ?? Environment.MachineName;
            view.up.Interactable = above is not null;
            view.emptyMessage.Active = content is { Folders: [], Pictures: [] };
            view.grid.Show(content);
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

    void UnlessDoubleClicked(Action act)
    {
        if (Clock.RealTime - filledAt > DoubleClickTime) act();
    }

    static void SayThat(string text) => KTRUIManager.instance.CreateMessageBox()
        .SetImage(MessageBoxImages.Warning)
        .SetMainText(text)
        .SetButton2(LocKey.KTR.OK)
        .Show();
}
