using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>A picture, named by its path, and the text that belongs to it.</summary>
public sealed record KTRTextGraphicDefinition(string resourceTexture, LocString text);
