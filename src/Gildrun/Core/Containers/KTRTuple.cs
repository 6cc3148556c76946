/*
 * Holds two changeable items and compares pairs by value, with Equals, GetHashCode and both
 * operators resting on the same two items.
 */
namespace Gildrun.Core;

/// <summary>A pair whose items may change and which equals any pair of equal items.</summary>
public class KTRTuple<T1, T2> : IEquatable<KTRTuple<T1, T2>>
{
    public T1 item1;
    public T2 item2;

    public KTRTuple() : this(default!, default!) { }

    public KTRTuple(T1 item1, T2 item2)
    {
        this.item1 = item1;
        this.item2 = item2;
    }

    public bool Equals(KTRTuple<T1, T2>? other) =>
        other is not null &&
        EqualityComparer<T1>.Default.Equals(item1, other.item1) &&
        EqualityComparer<T2>.Default.Equals(item2, other.item2);

    public override bool Equals(object? obj) => Equals(obj as KTRTuple<T1, T2>);
    /// <summary>
    /// Order doesn't count here: (1, 2) and (2, 1) both give 3, yet are unequal. Changing an item
    /// changes the hash, so leave a pair alone while it is a key.
    /// </summary>
    public override int GetHashCode() => (item1?.GetHashCode() ?? 0) ^ (item2?.GetHashCode() ?? 0);
    public override string ToString() => $"[<{item1}, {item2}>";

    public static bool operator ==(KTRTuple<T1, T2>? a, KTRTuple<T1, T2>? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(KTRTuple<T1, T2>? a, KTRTuple<T1, T2>? b) => !(a == b);
}
