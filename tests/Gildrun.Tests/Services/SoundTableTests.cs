/*
 * Checks that each sound named in the hook table loads as a clip, and that KTRCoreAudioHooks has
 * clips of its own for shuffling and button taps.
 */
using Gildrun.Services;

namespace Gildrun.Tests.Services;

public class SoundTableTests
{
    [Fact]
    public void Every_hook_finds_the_sounds_that_the_table_gives_it()
    {
        using var stage = new GameStage();
        var table = Resources.Load<string>("Sounds/hooks.tsv")!;
        // The heading row and the first column are skipped; a remaining cell may hold several
        // names parted by spaces, or none.
        var files = table.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
            .SelectMany(line => line.TrimEnd().Split('\t')[1..])
            .SelectMany(names => names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Distinct();

        Assert.All(files, file => Assert.True(Resources.Load<SoundClip>("Sounds/" + file).Exists(), file));
        // Every deal waits for its end.
        Assert.InRange(KTRCoreAudioHooks.instance.shuffleSound.clip!.Length, 0.1f, 0.6f);
        Assert.True(KTRCoreAudioHooks.instance.defaultButtonTapSound.clip.Exists());
    }
}
