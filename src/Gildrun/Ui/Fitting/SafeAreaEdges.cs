/*
 * Names the four sides of the screen as bits that combine: Top | Left is 5.
 */
namespace Gildrun.Ui;

[Flags]
public enum SafeAreaEdges { None = 0, Top = 1, Bottom = 2, Left = 4, Right = 8 }
