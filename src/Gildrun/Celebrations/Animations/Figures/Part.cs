namespace Gildrun.Celebrations;

/// <summary>
/// What a <see cref="Dance"/> moves. Places are in metres: to the side (for hands and feet away from the body), up, and towards the
/// viewer. Turns are in degrees: bending forwards, about the upright axis, and to the side.
/// </summary>
enum Part
{
    /// <summary>Where the figure is, and how it is turned as a whole.</summary>
    Place, Turn,

    /// <summary>First how near it is to the middle between itself and its partner: 1 means there. <see cref="Place"/> is added.</summary>
    Nearness,

    /// <summary>From where they are when it stands.</summary>
    Hips,

    HipsTurn, ChestTurn, HeadTurn,

    /// <summary>From the shoulder.</summary>
    RightHand, LeftHand,

    /// <summary>Where it holds its partner, seen from the middle between them, to the viewer's right; and first how firmly each hand does so.</summary>
    Hold, Grip,

    /// <summary>From where it stands.</summary>
    RightFoot, LeftFoot,

    /// <summary>Pointing down, and turned outwards.</summary>
    RightToes, LeftToes,

    Count,
}
