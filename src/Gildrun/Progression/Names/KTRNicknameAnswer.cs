namespace Gildrun.Progression;

/// <summary>What the server says to a name. Taken: by another player. None: it can't be reached.</summary>
public enum KTRNicknameAnswer { Accepted, Taken, Refused, None }
