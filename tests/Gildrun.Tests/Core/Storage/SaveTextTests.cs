/*
 * Checks the text form of a save: entries of key, value and type, either compressed or encrypted.
 * The tests turn a store into text and back, compare with fixed texts, or pack handmade entries to
 * see what the reader accepts. One bad entry may be skipped with a report, but some faults make
 * the whole text be refused.
 */
using System.Globalization;
using System.IO.Compression;
using Gildrun.Core;
using static Gildrun.Tests.Packed;

namespace Gildrun.Tests.Core.Storage;

public sealed class SaveTextTests
{
    /// <summary>
    /// Created with null for a folder, as these tests only convert to and from text.
    /// </summary>
    readonly KTRPlayerPrefs store = new(null);

    [Fact]
    public void Each_entry_tells_its_key_value_and_type_whatever_the_system_speaks()
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes decimals with a comma, so the 0.1 and 1E-07 expected below show that the
        // culture is not used.
        CultureInfo.CurrentCulture = new("de-DE");
        store.SetString("a:b", @"x;y\z");
        store.SetBool("b", true);
        store.SetInt("i", -5000);
        store.SetUInt("u", uint.MaxValue);
        store.SetLong("l", long.MinValue);
        store.SetULong("ul", ulong.MaxValue);
        store.SetFloat("f", 0.1f);
        store.SetFloat("tiny", 1e-7f);
        var text = Unpack(store.SerializeAndCompress());
        // Put back before the assertion, so that a mismatch does not leave German set for other
        // tests.
        CultureInfo.CurrentCulture = culture;

        Assert.Equal(
            @"a\:b : x\;y\\z : System.String ; b : True : System.Boolean ; i : -5000 : System.Int32 ; " +
            "u : 4294967295 : System.UInt32 ; l : -9223372036854775808 : System.Int64 ; " +
            "ul : 18446744073709551615 : System.UInt64 ; f : 0.1 : System.Single ; tiny : 1E-07 : System.Single", text);
    }

    /// <summary>Players have such files, so the cipher may never change. The text was made with another program.</summary>
    [Fact]
    public void A_save_of_today_can_be_read_for_ever()
    {
        const string hidden = "dAIzY7pZCtRKNrZfH/+JdsyyyQs31AupEW34jLI/ZDc=";
        store.SetString("a:b", @"x;y\z");
        // Checked in both directions: the same entries must give this very text, and this text
        // must give the entries.
        Assert.Equal(hidden, store.SerializeAndEncrypt());

        var read = new KTRPlayerPrefs(null);
        Assert.True(read.DecryptAndDeserialize(hidden));
        Assert.Equal(@"x;y\z", read.GetString("a:b", ""));
        // Reading is not a change, so a store that was just loaded has nothing to save.
        Assert.False(read.dictionaryChanged);
    }

    /// <summary>
    /// The texts contain the separators, the escape sign and its runs, used both as key and as
    /// value. The entry "other" behind them would be swallowed or split off wrongly if the escaping
    /// failed.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(" ")]
    [InlineData("a ; b : c")]
    [InlineData(" : ; ")]
    [InlineData(@"\")]
    [InlineData(@"\\;\:\\\")]
    [InlineData("line\nline\0")]
    [InlineData("שלום Åse 猫 🂡")]
    public void Any_text_comes_back_as_it_was(string text)
    {
        store.SetString(text, text);
        store.SetString("other", "other");

        KTRPlayerPrefs hidden = new(null), packed = new(null);
        Assert.True(hidden.DecryptAndDeserialize(store.SerializeAndEncrypt()));
        Assert.True(packed.DecompressAndDeserialize(store.SerializeAndCompress()));

        Assert.Equal(store.GetDictionary(), hidden.GetDictionary());
        Assert.Equal(store.GetDictionary(), packed.GetDictionary());
    }

    [Fact]
    public void An_empty_store_is_an_empty_text_and_gives_nothing()
    {
        Assert.Equal(("", ""), (store.SerializeAndEncrypt(), store.SerializeAndCompress()));
        // False tells the caller that nothing was read; an empty text is no error.
        Assert.False(store.DecryptAndDeserialize(""));
        Assert.False(store.DecompressAndDeserialize(""));
    }

    /// <summary>
    /// The entry without a type gives the default "none"; the one with a type that is not supported
    /// gives null. In both cases the neighbours a and b must arrive.
    /// </summary>
    [Theory]
    [InlineData("a : 1 : System.Int32 ; half : 2 ; b : 3 : System.Int32", "DeserializeFail", "none")]
    [InlineData("a : 1 : System.Int32 ; half : 2 : System.Double ; b : 3 : System.Int32", "Unsupported type: System.Double", null)]
    public void An_entry_that_makes_no_sense_is_reported_and_costs_no_other(string text, string reported, string? half)
    {
        using var log = new LogLines();
        Assert.True(store.DecompressAndDeserialize(Pack(text)));

        Assert.Contains(reported, string.Join('\n', log));
        Assert.Equal((1, 3), (store.GetInt("a", 0), store.GetInt("b", 0)));
        Assert.Equal(half, store.GetString("half", "none"));
    }

    /// <summary>
    /// A number that can't be parsed and a key that occurs twice throw, unlike the entries above,
    /// which are skipped.
    /// </summary>
    [Theory]
    [InlineData("a : many : System.Int32")]
    [InlineData("a : 1 : System.Int32 ; a : 2 : System.Int32")]
    public void A_text_that_contradicts_itself_is_refused(string text) =>
        Assert.ThrowsAny<Exception>(() => store.DecompressAndDeserialize(Pack(text)));

    /// <summary>
    /// 1 &lt;&lt; 24 is about 16.8 million spaces, which pack into a short text, so the limit has
    /// to apply to the unpacked size.
    /// </summary>
    [Fact]
    public void A_text_that_fills_the_memory_is_refused() =>
        Assert.Throws<InvalidDataException>(() => store.DecompressAndDeserialize(Pack(new(' ', 1 << 24))));

    static string Unpack(string packed)
    {
        // The compressed form is gzip inside base64; undoing it here independently of the store
        // shows the entries as written.
        using var unpacker = new GZipStream(new MemoryStream(Convert.FromBase64String(packed)), CompressionMode.Decompress);
        return new StreamReader(unpacker).ReadToEnd();
    }
}
