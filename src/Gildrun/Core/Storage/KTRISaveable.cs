namespace Gildrun.Core;

/// <summary>Something with a state that outlives the program. Each save begins empty, so all keys are written each time.</summary>
public interface KTRISaveable
{
    void SaveMyData(KTRIStorageWriter writer);
    void LoadMyData(KTRIStorageReader reader);
}
