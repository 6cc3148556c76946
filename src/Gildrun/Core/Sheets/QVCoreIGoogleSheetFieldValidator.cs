using System.Reflection;

namespace Gildrun.Core;

/// <summary>Says whether a cell may go into a field.</summary>
public interface QVCoreIGoogleSheetFieldValidator
{
    bool Validate(object row, FieldInfo field, string cell);
}
