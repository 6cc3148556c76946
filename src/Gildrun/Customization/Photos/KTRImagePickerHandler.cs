using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>Reads photos of the player's, and keeps what was cut out of them. The work is done beside the game.</summary>
static class KTRImagePickerHandler
{
    const int MAX_TEXTURE_SIZE = 4096;

    // Quick work needs no sign of waiting.
    const float WaitBeforeSign = 0.1f;

    /// <summary>The frame of a card back.</summary>
    public static readonly Vector2 CardBackSize = new(102, 152);

    static readonly Vector2 ThumbnailSize = new(256);

    /// <summary>Null for whatever can't be opened as a picture.</summary>
    public static void Load(string path, Action<Texture?> loaded) => Work(() => Photo.Load(path, MAX_TEXTURE_SIZE), loaded);

    /// <summary>The same, so small that it just covers this size. Nothing waits for it.</summary>
    public static void LoadSmall(string path, Vector2 size, Action<Texture?> loaded) => WorkBeside(() => Photo.LoadToCover(path, size), loaded);

    /// <summary>Null for a folder that can't be opened.</summary>
    public static void LookInto(string folder, Action<FolderContent?> seen) => WorkBeside(() => FolderContent.Read(folder), seen);

    public static void CropAndSaveCustomCardBack(Texture photo, KTRImagePickerCropTransformation crop, Action<bool> created) => Work(() =>
    {
        var back = Cut(photo, crop, CardBackSize);
        SafeFile.Write(KTRCustomCardBackDefinition.GetCustomCardBackFilePath(), back.EncodePng());
        back.DestroyNow();
        return true;
    }, created);

    /// <summary>What the frames show becomes as large as the whole display.</summary>
    public static void CropAndSaveCustomBackground(Texture photo, CroppedPhoto portrait, CroppedPhoto landscape, Action<bool> created)
    {
        var longSide = MathF.Max(Screen.DisplaySize.X, Screen.DisplaySize.Y);
        var (upright, uprightSize, wide, wideSize) = (portrait.Crop, portrait.Rect.Size, landscape.Crop, landscape.Rect.Size);
        Work(() =>
        {
            var files = new Dictionary<string, byte[]>();
            Add(wide, wideSize, KTRCustomBackgroundDefinition.GetLandscapeName(), KTRCustomBackgroundDefinition.GetLandscapeThumbnailName());
            Add(upright, uprightSize, KTRCustomBackgroundDefinition.GetPortraitName(), KTRCustomBackgroundDefinition.GetPortraitThumbnailName());
            SafeFile.WriteTogether(files);
            return true;

            void Add(KTRImagePickerCropTransformation crop, Vector2 frame, string file, string thumbnailFile)
            {
                var size = frame * (longSide / MathF.Max(frame.X, frame.Y));
                var background = Cut(photo, crop, size);
                var thumbnail = Cut(background, KTRImagePickerCropTransformation.GetBestFitCropTransformation(ThumbnailSize, size), ThumbnailSize);
                (files[file], files[thumbnailFile]) = (background.EncodeJpeg(), thumbnail.EncodeJpeg());
                background.DestroyNow();
                thumbnail.DestroyNow();
            }
        }, created);
    }

    static void Work<T>(Func<T?> work, Action<T?> done)
    {
        var loading = KTRUIManager.instance.StartLoading(showDelay: WaitBeforeSign, cancelable: false);
        WorkBeside(work, result =>
        {
            KTRUIManager.instance.StopLoading(loading);
            done(result);
        });
    }

    // What fails gives nothing, or false.
    static void WorkBeside<T>(Func<T?> work, Action<T?> done) => Task.Run(() =>
    {
        T? result = default;
        try
        {
            result = work();
        }
        catch (Exception exception)
        {
            KTRLogger.LogException(exception);
        }
        MainThread.Post(() => done(result));
    });

    /// <summary>What a frame shows, drawn in this size.</summary>
    static Texture Cut(Texture photo, KTRImagePickerCropTransformation crop, Vector2 size) => Photo.Place(
        photo, (int)MathF.Round(size.X), (int)MathF.Round(size.Y), crop.MiddleIn(size), crop.SizeIn(size), -crop.rotation, Style.Night);
}
