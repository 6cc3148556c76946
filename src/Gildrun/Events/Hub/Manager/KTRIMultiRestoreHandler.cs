namespace Gildrun.Events;

/// <summary>Something that a link of support can give back, with others in the same link.</summary>
public interface KTRIMultiRestoreHandler
{
    /// <summary>True when one of the values was for it.</summary>
    bool HandleMultiRestoreParameters(IReadOnlyDictionary<string, string> parameters);
}
