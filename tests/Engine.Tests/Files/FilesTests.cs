/*
 * Checks what is kept in files: preferences, local secrets, resources, records as text, and the
 * links that a second start passes on. These classes are static and find their places through
 * Folders and Resources.Root, so the constructor points them to a new temporary folder before each
 * case, and Dispose puts the resource root back and deletes the folder. To see what really reached
 * the disk, tests call Flush, which writes, and then Reload, which makes the next Get read the
 * file again.
 */
namespace Engine.Tests.Files;

public sealed class FilesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("files").FullName;
    /// <summary>
    /// Field initializers run before the constructor's body, so this still holds the root from
    /// before the change.
    /// </summary>
    readonly string root = Resources.Root;

    public FilesTests()
    {
        Folders.Data = folder;
        Resources.Root = folder;
        Preferences.Reload();
    }

    public void Dispose()
    {
        Resources.Root = root;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Preferences_come_back_in_the_type_they_were_written_in()
    {
        Preferences.Set("count", 3);
        Preferences.Set("name", "Åse \"\\ 猫");
        Assert.True(Preferences.Flush());
        Preferences.Reload();

        Assert.Equal(3, Preferences.GetInt("count"));
        Assert.Equal("Åse \"\\ 猫", Preferences.GetText("name"));
        // A value asked for in another type counts as missing: the default comes back, and nothing
        // is converted.
        Assert.Null(Preferences.GetText("count", null));
        Assert.Equal(7, Preferences.GetInt("name", 7));
    }

    [Fact]
    public void A_damaged_preference_file_costs_the_values_but_not_the_start()
    {
        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{\"count\":");
        Assert.Equal(5, Preferences.GetInt("count", 5));
        Preferences.Set("count", 1);
        Assert.True(Preferences.Flush());
    }

    /// <summary>
    /// The damages are half of a surrogate pair, a bare control character with the closing quote
    /// gone, and an escape that JSON does not know, this one in the name. One value set before the
    /// damaged one and one set after it must survive, so reading has to find its way back into the
    /// file.
    /// </summary>
    [Theory]
    [InlineData("\"EN\"", "\"\\ud800\"")]
    [InlineData("\"EN\"", "\"EN\u0002")]
    [InlineData("\"language\"", "\"langu\\age\"")]
    public void A_damaged_preference_costs_its_own_value_alone(string whole, string damaged)
    {
        Preferences.Set("first", 1);
        Preferences.Set("language", "EN");
        Preferences.Set("last", "3");
        Preferences.Flush();
        File.WriteAllText(Preferences.FilePath, File.ReadAllText(Preferences.FilePath).Replace(whole, damaged));
        Preferences.Reload();

        Assert.Equal((1, "none", "3"), (Preferences.GetInt("first"), Preferences.GetText("language", "none"), Preferences.GetText("last")));
    }

    [Fact]
    public void Preferences_that_cannot_be_opened_now_are_not_replaced()
    {
        Preferences.Set("language", "EN");
        Preferences.Flush();
        Preferences.Reload();
        using (File.Open(Preferences.FilePath, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            // The file is first read here, after Reload, and cannot be opened. Flush must then
            // fail, or it would replace the whole file with the little that is known. Once the
            // file opens again, its EN wins over the value set meanwhile.
            Assert.Equal("none", Preferences.GetText("language", "none"));
            Preferences.Set("language", "none");
            Assert.False(Preferences.Flush());
        }
        Assert.Equal("EN", Preferences.GetText("language"));
    }

    [Fact]
    public void A_secret_can_be_read_on_this_computer_alone()
    {
        Folders.Keys = Path.Combine(folder, "keys");
        var hidden = LocalSecrets.Hide("Åse 猫");
        Assert.Equal("Åse 猫", LocalSecrets.Reveal(hidden));
        Assert.Equal("never hidden", LocalSecrets.Reveal("never hidden"));
        // Text that was never hidden comes back as it is, but hidden text with a changed end gives
        // nothing rather than something garbled.
        Assert.Equal("", LocalSecrets.Reveal(hidden[..^4] + "AAA="));

        Folders.Keys = Path.Combine(folder, "another computer");
        Assert.Equal("", LocalSecrets.Reveal(hidden));
        // Hiding something here gives the second folder a key of its own. The text from the first
        // must stay closed with a wrong key as well as with none.
        LocalSecrets.Hide("x");
        Assert.Equal("", LocalSecrets.Reveal(hidden));

        // Nothing is written down that anyone can read.
        Folders.Keys = "";
        Assert.Equal("", LocalSecrets.Hide("x"));
    }

    [Fact]
    public void Two_programs_never_write_into_one_folder()
    {
        Preferences.Set("count", 1);
        // Stands in for another program that holds the folder: the file is open and shared with
        // nobody. The value set before waits in memory and is written once the hold ends.
        using (File.Open(Path.Combine(folder, "in-use"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.False(Folders.TryOwnData());
            Assert.False(Preferences.Flush());
        }
        Assert.True(Folders.TryOwnData());
        Assert.True(Preferences.Flush());
    }

    /// <summary>
    /// The extension asked for does not matter: hello.png finds hello.txt. Paths that climb out of
    /// the root or start at the top of the disk give null, as a missing file does.
    /// </summary>
    [Theory]
    [InlineData("Texts/hello", "Hello")]
    [InlineData("Texts/hello.txt", "Hello")]
    [InlineData("Texts/hello.png", "Hello")]
    [InlineData("Texts/missing", null)]
    [InlineData("../Texts/hello", null)]
    [InlineData("/etc/hostname", null)]
    public void A_resource_is_found_by_its_path_and_nothing_outside_is(string path, string? text)
    {
        Directory.CreateDirectory(Path.Combine(folder, "Texts"));
        File.WriteAllText(Path.Combine(folder, "Texts", "hello.txt"), "Hello");
        Assert.Equal(text, Resources.Load<string>(path));
    }

    [Fact]
    public void Pictures_are_read_from_vector_art_and_from_pixels()
    {
        File.WriteAllText(Path.Combine(folder, "drawn.svg"), """<svg xmlns="http://www.w3.org/2000/svg" width="6" height="4"/>""");
        File.WriteAllBytes(Path.Combine(folder, "photo.png"), new Texture(3, 2).EncodePng());

        Assert.Equal(new(6, 4), Resources.Load<Texture>("drawn")!.Size);
        Assert.Equal(new(3, 2), Resources.Load<Sprite>("photo")!.Size);
        // A loaded texture keeps no copy of its pixels in memory, so GetPixel would throw on it.
        Assert.False(Resources.Load<Texture>("photo")!.IsReadable);
    }

    class Base
    {
        public int First = 1;
    }

    sealed class Record : Base
    {
        public string Name = "none";
        public DayOfWeek Day = DayOfWeek.Friday;
        public char Letter = 't';
        public List<float> Parts = [1.5f];
        public int Hidden => 5;
    }

    [Fact]
    public void A_record_is_written_field_by_field_and_read_with_its_defaults()
    {
        // Fields of the base class come first, enums are written as numbers and characters as
        // text. Hidden is a property, so it is left out.
        Assert.Equal("""{"First":1,"Name":"none","Day":5,"Letter":"t","Parts":[1.5]}""", RecordText.Write(new Record()));

        // Names may come in any order, and unknown ones are skipped with all that is in them. A
        // character may also be a number, 102 for f. Name is not given and keeps its initial
        // value.
        var read = RecordText.Read<Record>("""{"Unknown":{"a":1},"Letter":102,"First":9}""")!;
        Assert.Equal((9, "none", 'f'), (read.First, read.Name, read.Letter));
    }

    [Fact]
    public void A_second_start_hands_its_link_to_the_first()
    {
        // Nobody listens yet, so the link stays with the caller.
        Assert.False(LaterLinks.TryHandOver("gildrun://launch"));

        LaterLinks.Listen();
        // As a shell completes it.
        Folders.Data += Path.DirectorySeparatorChar;
        string[] links = ["gildrun://launch?a=猫&b=%00'\"", "gildrun://launch?" + new string('a', 10_000)];
        foreach (var link in links)
        {
            // The listener works at its own pace, so both handing over and taking are tried again
            // for up to ten seconds. The link must arrive unchanged, with its foreign letters,
            // quotes and full length.
            Assert.True(SpinWait.SpinUntil(() => LaterLinks.TryHandOver(link), TimeSpan.FromSeconds(10)));
            string? taken = null;
            Assert.True(SpinWait.SpinUntil(() => LaterLinks.TryTake(out taken), TimeSpan.FromSeconds(10)));
            Assert.Equal(link, taken);
        }
    }
}
