/*
 * Checks the in-memory key-value store: typed values, key prefixes for nested objects, and the
 * merge of local and cloud numbers. A fresh store is made for each test case. Errors in reading
 * are expected to end in the caller's default, whereas an exception thrown by an object that is
 * saving itself must reach the caller.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core.Storage;

public sealed class DictionaryStorageTests
{
    readonly KTRDictionaryStorage store = new();

    [Fact]
    public void Every_type_comes_back_as_it_was_written()
    {
        store.SetBool("bool", true);
        store.SetFloat("float", 0.1f);
        store.SetInt("int", int.MinValue);
        store.SetUInt("uint", uint.MaxValue);
        store.SetLong("long", long.MinValue);
        store.SetULong("ulong", ulong.MaxValue);
        store.SetString("string", "");
        var local = new DateTime(2024, 7, 1, 12, 0, 0, DateTimeKind.Local);
        store.SetDateTime("date", local);

        Assert.True(store.GetBool("bool", false));
        Assert.Equal(0.1f, store.GetFloat("float", 0));
        Assert.Equal(int.MinValue, store.GetInt("int", 0));
        Assert.Equal(uint.MaxValue, store.GetUInt("uint", 0));
        Assert.Equal(long.MinValue, store.GetLong("long", 0));
        Assert.Equal(ulong.MaxValue, store.GetULong("ulong", 0));
        // An empty text counts as a value, so the default "none" must not replace it.
        Assert.Equal("", store.GetString("string", "none"));
        Assert.Equal((local, DateTimeKind.Local), (store.GetDateTime("date", default), store.GetDateTime("date", default).Kind));
    }

    [Fact]
    public void A_value_of_another_type_is_reported_and_answered_with_the_default()
    {
        store.SetLong("k", 5);
        using var log = new LogLines();

        // The stored 5 would fit an int, but types must match exactly, so the default 7 comes
        // back.
        Assert.Equal(7, store.GetInt("k", 7));
        Assert.Equal(["Exception while getting key=[k]"], log);
    }

    [Theory]
    [InlineData(0x3FFFFFFFFFFFFFFF)]   // beyond the last date there is
    [InlineData(0x2BCA2875F4374000)]   // the first tick after it
    public void A_number_that_is_no_date_gives_the_default(long binary)
    {
        var tomorrow = new DateTime(2030, 1, 1);
        store.SetLong("date", binary);
        Assert.Equal(tomorrow, store.GetDateTime("date", tomorrow));
    }

    [Fact]
    public void Nothing_is_stored_for_a_missing_text()
    {
        store.SetString("k", null);
        Assert.False(store.HasKey("k"));
    }

    /// <summary>
    /// Writes one number under its key and, if it has a child, that child under the further prefix
    /// "B.", so that prefixes can be seen to add up.
    /// </summary>
    sealed class Nested(string key, bool fails = false, KTRISaveable? child = null) : KTRISaveable
    {
        public int Loaded;

        public void SaveMyData(KTRIStorageWriter writer)
        {
            writer.SetInt(key, 1);
            if (child is not null) writer.SaveMyDataWithPrefix(child, "B.");
            // When fails is set, the exception leaves this prefix in place, and
            // SaveMyDataWithPrefix has to clear it along with its own.
            writer.AddKeyPrefix("forgotten");
            if (fails) throw new InvalidOperationException();
            writer.RemoveKeyPrefix("forgotten");
        }

        public void LoadMyData(KTRIStorageReader reader) => Loaded = reader.GetInt(key, 0);
    }

    [Fact]
    public void Prefixes_nest_and_are_gone_again_even_after_a_failure()
    {
        store.SaveMyDataWithPrefix(new Nested("k", child: new Nested("k")), "A.");
        Assert.Throws<InvalidOperationException>(() => store.SaveMyDataWithPrefix(new Nested("k", fails: true), "C."));
        // Removing a prefix that was never added must change nothing, or "plain" below would get a
        // wrong key.
        store.RemoveKeyPrefix("other");
        store.SetInt("plain", 1);

        // C.k was written before the exception and stays; a failed save is not undone at this
        // level.
        Assert.Equal(["A.k", "A.B.k", "C.k", "plain"], store.GetDictionary().Keys);
        Assert.Equal("plain", store.lastKeyWrittenTo);

        // The key B.k read under the prefix A. finds A.B.k, so prefixes are plain text put in
        // front.
        var loaded = new Nested("B.k");
        store.LoadMyDataWithPrefix(loaded, "A.");
        Assert.Equal(1, loaded.Loaded);
    }

    /// <summary>
    /// The local value is 10. Delta adds what the cloud gained: 10 + 7 - 5 = 12, with a missing
    /// last value counted as 0, and the sum stops at int.MaxValue instead of wrapping round.
    /// Selection takes the cloud's value only if it differs from the last one. A missing cloud
    /// value, None and Custom leave 10.
    /// </summary>
    [Theory]
    [InlineData(MergeStrategy.Delta, 7, 5, 12)]
    [InlineData(MergeStrategy.Delta, 7, null, 17)]
    [InlineData(MergeStrategy.Delta, int.MaxValue, null, int.MaxValue)]
    [InlineData(MergeStrategy.Selection, 7, 7, 10)]
    [InlineData(MergeStrategy.Selection, 8, 7, 8)]
    [InlineData(MergeStrategy.Selection, null, 7, 10)]
    [InlineData(MergeStrategy.Delta, null, 7, 10)]
    [InlineData(MergeStrategy.None, 8, 7, 10)]
    [InlineData(MergeStrategy.Custom, 8, 7, 10)]
    public void A_value_is_merged_by_what_changed_since_the_last_merge(MergeStrategy strategy, int? cloud, int? last, int merged)
    {
        using var newData = new KTRDictionaryStorage();
        using var prevData = new KTRDictionaryStorage();
        if (cloud is { } newValue) newData.SetInt("k", newValue);
        if (last is { } previous) prevData.SetInt("k", previous);

        Assert.Equal(merged, new KTRDataMergeReader(newData, prevData).GetMergedInt(strategy, 10, "k", 0));
    }
}
