namespace Gildrun.Core;

/// <summary>A condition on a real number.</summary>
public sealed class KTRLogicOperatorFloat : KTRLogicOperatorBase<float>;
