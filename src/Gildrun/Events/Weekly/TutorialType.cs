namespace Gildrun.Events;

/// <summary>Until when a new player gets tasks that show one kind after another.</summary>
public enum TutorialType
{
    /// <summary>Through the first week, which has no other levels.</summary>
    Date = 0,

    /// <summary>In the first levels of that week.</summary>
    Length = 1,
}
