namespace Gildrun.Events;

/// <summary>Decides about the button beside the toolbar.</summary>
public interface IEventsButtonOwner
{
    /// <summary>Asked in every frame, so that whatever decides it needs to tell nobody.</summary>
    bool ShouldShowPlayfieldButton();

    void HandlePlayfieldButtonPressed();
}
