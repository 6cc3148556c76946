using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>A view that lies differently for the other hand.</summary>
public interface KTRIHandednessChangedHandler
{
    void HandleHandednessChanged(KTRHandedness handedness);
}
