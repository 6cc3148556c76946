/*
 * Builds a canvas with one page at a time on it, picked from a table of names and builders. The
 * first frame and each change between portrait and landscape refit the canvas and build the
 * current page anew. The selector at the top leads back into ShowPage, so both paths share the
 * page index and the object shown.
 */
using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>Shows every control of the kit in every state: start the program with "--gallery".</summary>
sealed class Gallery : Component, IEachFrame
{
    public const string SceneName = "Gallery";

    static readonly (string Name, Action<SceneObject> Build)[] pages =
    [
        ("Buttons", GalleryPages.AddButtons),
        ("Controls", GalleryPages.AddControls),
        ("Settings", GalleryPages.AddSettings),
        ("Menu", GalleryPages.AddMenu),
        ("Result", GalleryPages.AddResult),
        ("Grid", GalleryPages.AddGrid),
        ("Carousel", static page => GalleryCarousel.AddTo(page.AddPopup(LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_BACK, Style.ListWidth).Panel)),
        ("Outlines", GalleryPages.AddOutlines),
        ("Night", GalleryPages.AddNight),
        ("Long", GalleryPages.AddLongTexts),
    ];

    int page;
    bool? wasPortrait;
    SceneObject? shown;

    public static void Build(SceneObject root)
    {
        new SceneObject("Event system", root).Add<EventSystem>();
        var canvas = SceneObject.ForInterface("Canvas", root);
        canvas.Add<CanvasScaler>();
        canvas.Add<Canvas>();
        // Sits on the same object as the scaler, since EachFrame finds that with Get.
        canvas.Add<Gallery>();
    }

    void IEachFrame.EachFrame()
    {
        var isPortrait = Screen.Width < Screen.Height;
        // Null equals neither true nor false, so the first frame gets through and builds page 0. A
        // square window counts as landscape.
        if (wasPortrait == isPortrait) return;

        wasPortrait = isPortrait;
        Get<CanvasScaler>()!.FitToWindow();
        ShowPage(page);
    }

    void ShowPage(int next)
    {
        page = next;
        // The selector is part of the page and goes with it, so each page makes its own.
        shown.OrNull()?.Destroy();
        shown = SceneObject.ForInterface("Page", Object);
        shown.Rect.Fill();
        shown.Add<Picture>(picture => picture.Sprite = Resources.Load<Sprite>("Images/Interface/backgrounds/spruce"));
        shown.AddCover("Dark", null).Color = Style.Dim;
        pages[page].Build(shown);
        var selector = shown.AddSelector([.. pages.Select(page => page.Name)], page, width: 2000);
        (selector.Rect.AnchorMin, selector.Rect.AnchorMax) = (new(0.5f, 1), new(0.5f, 1));
        selector.Rect.AnchoredPosition = new(0, -70);
        selector.onSelectionChanged = ShowPage;
    }
}
