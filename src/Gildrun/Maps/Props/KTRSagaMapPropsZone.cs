using Gildrun.Core;

namespace Gildrun.Maps;

/// <summary>Some pictures that stand together beside the way, each at its place from the middle of them.</summary>
/// <param name="weight">How often this group is taken, compared with others.</param>
public sealed record KTRSagaMapPropsZone(int weight, params (string Picture, Vector2 Place)[] props) : KTRIWeightedItem;
