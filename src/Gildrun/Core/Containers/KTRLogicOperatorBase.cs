/*
 * Compares a given value, on the left, with storedRhs: with GreaterThan and a stored 5,
 * Evaluate(7) is true and Evaluate(5) false.
 */
namespace Gildrun.Core;

/// <summary>A condition on a value: how it must compare with a stored one.</summary>
public class KTRLogicOperatorBase<T> where T : IComparable<T>, IEquatable<T>
{
    public enum LogicalOperators { LessThan, LessThanOrEqual, Equal, NotEqual, GreaterThanOrEqual, GreaterThan }

    public LogicalOperators logicOp;
    public T storedRhs = default!;

    /// <summary>
    /// Equality comes from Equals and order from CompareTo, so T must keep them in step; an
    /// undefined operator gives false.
    /// </summary>
    public bool Evaluate(T lhs) => logicOp switch
    {
        LogicalOperators.LessThan => lhs.CompareTo(storedRhs) < 0,
        LogicalOperators.LessThanOrEqual => lhs.CompareTo(storedRhs) < 0 || lhs.Equals(storedRhs),
        LogicalOperators.Equal => lhs.Equals(storedRhs),
        LogicalOperators.NotEqual => !lhs.Equals(storedRhs),
        LogicalOperators.GreaterThanOrEqual => lhs.CompareTo(storedRhs) > 0 || lhs.Equals(storedRhs),
        LogicalOperators.GreaterThan => lhs.CompareTo(storedRhs) > 0,
        _ => false,
    };
}
