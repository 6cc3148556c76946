namespace Gildrun.Core;

/// <summary>For texts that differ between women and men. Saved as a number.</summary>
public enum KTRGender { Unknown = 0, Female = 1, Male = 2 }
