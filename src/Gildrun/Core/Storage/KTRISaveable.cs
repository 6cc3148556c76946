namespace Gildrun.Core;

/// <summary>
/// Something with a state that outlives the program. Each save begins empty, so all keys are written each time. With <see cref="KeptValues"/>
/// a value needs but one line for both methods.
/// </summary>
public interface KTRISaveable
{
    void SaveMyData(KTRIStorageWriter writer);
    void LoadMyData(KTRIStorageReader reader);
}
