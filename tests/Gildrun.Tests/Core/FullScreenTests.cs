/*
 * Checks when the Android full-screen setting takes effect and what analytics is told about it.
 * Each case installs a Phone with a given API level and buttons, then makes a host, a Loop on it
 * and a small Game, in that order, and reads the outcome back from the host. The static
 * IPhoneSystem.Current is put back after each test.
 */
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Tests.Core;

public sealed class FullScreenTests : IDisposable
{
    readonly IPhoneSystem system = IPhoneSystem.Current;

    public void Dispose() => IPhoneSystem.Current = system;

    /// <summary>
    /// Null for isFullScreen means that the host keeps the state it had.
    /// </summary>
    [Theory]
    [InlineData(32, true, true, true, "On")]
    [InlineData(32, true, false, false, "Off")]
    [InlineData(32, false, true, null, "Unavailable")] // nothing to hide
    [InlineData(18, true, true, false, "Unavailable")] // too old to hide its buttons
    public void Only_buttons_of_the_system_can_be_hidden(int level, bool hasButtons, bool wanted, bool? isFullScreen, string description)
    {
        IPhoneSystem.Current = new Phone(level, hasButtons);
        // Starting from both states tells a setting that was applied from one that happened to
        // match already.
        foreach (var before in (bool[])[true, false])
        {
            using var host = new OffscreenHost { IsFullScreen = before };
            _ = new Loop(host);
            var game = new SceneObject("Game").Add<Game>();
            game.SetAndroidFullscreenSetting(wanted);
            Assert.Equal((isFullScreen ?? before, description), (host.IsFullScreen, game.GetAndroidFullscreenSettingAnalyticDescription()));
        }
    }

    sealed class Phone(int level, bool hasButtons) : DesktopSystem, IPhoneSystem
    {
        int IPhoneSystem.ApiLevel => level;
        bool IPhoneSystem.HasSoftNavigationBar => hasButtons;
    }

    sealed class Game : KTRGameManagerBase
    {
        public override KTRUserSettings baseSettings { get; } = new();

        protected override void OnCreated() { }
        /// <summary>
        /// With the app itself in favour, the outcome hangs on the phone alone.
        /// </summary>
        protected override bool DoesAppSupportAndroidFullscreenSetting() => true;
    }
}
