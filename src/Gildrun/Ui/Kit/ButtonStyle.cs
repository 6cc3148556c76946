namespace Gildrun.Ui.Kit;

/// <summary>What a button is for. One green button in a view at most, on the right.</summary>
public enum ButtonStyle
{
    /// <summary>The main action.</summary>
    Green,
    /// <summary>A reward.</summary>
    Gold,
    /// <summary>Something neutral.</summary>
    Blue,
    /// <summary>Destroys something.</summary>
    Red,
    /// <summary>A quiet choice.</summary>
    Ivory,
}
