/*
 * Fills the themes picker with looks in different states: locked, in progress, free, and downloads
 * at several stages. Show adds them to the game's options, marks some card backs and faces as
 * well, and then opens the picker with a counter and a way to start downloads. A download fetches
 * nothing: a timer raises its received share step by step, and Start and Receive call each other
 * until it is complete.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Trial;

/// <summary>The looks to choose from, with some that are still to be won or fetched.</summary>
static class TrialLooks
{
    public static void Show()
    {
        var options = GameManager.instance.gameLogic.playCustomizationOptions;
        options.AddDynamicBackgrounds(
        [
            Make(2001, "birch", static look => look.IsLocked = true), Make(2002, "night", static look => look.IsLocked = true),
            Make(2003, "paper", Begin), Make(2004, "library", Begin),
            Make(2005, "paper"), Make(2006, "winter"),
            new Download("paper") { UniqueId = 2007, DisplayOrder = -1 }, new Download("night") { UniqueId = 2008, DisplayOrder = -1 },
            new Download("birch", received: 0.4f) { UniqueId = 2009, DisplayOrder = -1 },
            new Download("heather", received: 1) { UniqueId = 2010, DisplayOrder = -1 },
        ]);
        (options.cardBacks[1].IsLocked, options.cardFaces[0].IsLocked) = (true, true);
        Begin(options.cardBacks[4]);
        Begin(options.cardFaces[1]);

        var picker = UIManager.instance.ShowThemesPickerMenu(CustomizationType.Backgrounds)!;
        picker.SetBadgeVisibleOnTab(CustomizationType.CardBack, show: true);
        picker.SetTrackerDataProvider(CountUnlocked);
        picker.ForEachLayout(static elements =>
        {
            // The cast throws for a look of another kind, so the tabs may start only those made
            // here as Download.
            foreach (var tab in elements.tabs) tab.startDownload = static look => ((Download)look).Start();
        });
    }

    /// <summary>
    /// The mark runs last, so it can override what was set before. Without one, as for 2005 and
    /// 2006, the look is left neither locked nor in progress by this method.
    /// </summary>
    static KTRBackgroundDefinition Make(int id, string picture, Action<KTRResourceDefinition>? mark = null)
    {
        var look = new KTRBackgroundDefinition
        {
            UniqueId = id, name = picture, DisplayOrder = -1, IsPuzzleUnlockOption = true, assetBundleName = Download.Folder, resourceName = picture,
        };
        mark?.Invoke(look);
        return look;
    }

    /// <summary>
    /// Shows a look as 3 of 10 steps done.
    /// </summary>
    static void Begin(KTRResourceDefinition look) => (look.IsInProgress, look.currProgressAmount, look.fullProgressAmount) = (true, 3, 10);

    /// <summary>
    /// The counts are filled in for each type, as out parameters demand, but the result is true
    /// only for backgrounds. Looks that are locked or in progress are missing from the first number
    /// and still part of the total.
    /// </summary>
    static bool CountUnlocked(CustomizationType type, KTRCustomizationOptions options, out int unlocked, out int total)
    {
        var looks = options.GetCustomizationBackgrounds();
        (unlocked, total) = (looks.Count(static look => !look.IsLocked && !look.IsInProgress), looks.Length);
        return type == CustomizationType.Backgrounds;
    }

    /// <summary>Comes from nowhere within some seconds.</summary>
    sealed class Download : KTRBackgroundDefinition, KTRIDownloadableDefinition
    {
        public const string Folder = "Images/Interface/backgrounds";

        const float Step = 0.1f, StepTime = 0.4f;

        /// <summary>
        /// The share that has arrived, from 0 to 1.
        /// </summary>
        float received;

        public Download(string picture, float received = 0)
        {
            (assetBundleName, resourceName, this.received) = (Folder, picture, received);
            // Must follow the assignment above, because needsMainAssetDownload is worked out from
            // the received share. A look made with 1 is thus ready to view at once.
            shouldShowTapToView = !needsMainAssetDownload;
            // Only a download already under way goes on by itself, such as the one at 0.4. One at
            // 0 waits for Start, and one at 1 has nothing left to do.
            if (received is > 0 and < 1) Start();
        }

        public bool needsMainAssetDownload => received < 1;
        public bool isDownloading { get; private set; }
        public bool shouldShowTapToView { get; private set; }
        public KTREvent<float> onDownloadProgress { get; } = new();

        /// <summary>
        /// Schedules a single step; Receive calls this again as long as something is missing.
        /// </summary>
        public void Start()
        {
            isDownloading = true;
            KTRTimerManager.instance.StartCountdownTimer(StepTime, _ => Receive());
        }

        public void DoUpdate(KTRTimeVals timeVals) { }
        public void MarkAsViewed() => shouldShowTapToView = false;

        void Receive()
        {
            // Capped at 1, since adding up floats can overshoot. From 0.4 it takes six steps of
            // 0.4 seconds, about 2.4 seconds in all.
            received = MathF.Min(1, received + Step);
            if (needsMainAssetDownload) Start();
            else (isDownloading, shouldShowTapToView) = (false, true);
            // Told last, so that listeners find the flags already matching the new share.
            onDownloadProgress.Trigger(received);
        }
    }
}
