namespace Gildrun.Core;

/// <summary>A condition on a whole number.</summary>
public sealed class KTRLogicOperatorInt : KTRLogicOperatorBase<int>;
