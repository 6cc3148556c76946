namespace Gildrun.Engagement;

/// <summary>Who gets a fact about the game: the letter to support, its help desk, or both.</summary>
[Flags]
public enum DeliveryLocation { None = 0, Email = 1, Helpshift = 2, HelpshiftAndEmail = Email | Helpshift }
