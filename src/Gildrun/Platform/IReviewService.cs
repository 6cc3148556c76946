namespace Gildrun.Platform;

/// <summary>Lets players rate the game without leaving it. Each step ends with what went wrong, or null.</summary>
public interface IReviewService
{
    /// <summary>Prepares one rating, which may take a while.</summary>
    void Request(Action<string?> done);
    void Launch(Action<string?> done);
}
