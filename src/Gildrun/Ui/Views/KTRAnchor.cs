namespace Gildrun.Ui;

/// <summary>A point of the canvas. Left goes before right, bottom before top.</summary>
[Flags]
public enum KTRAnchor { None = 0, Center = 1, Top = 2, Right = 4, Bottom = 8, Left = 16 }
