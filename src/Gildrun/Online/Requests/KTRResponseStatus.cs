namespace Gildrun.Online;

/// <summary>How a request ended.</summary>
public enum KTRResponseStatus { None, Completed, Error, TimedOut, Aborted }
