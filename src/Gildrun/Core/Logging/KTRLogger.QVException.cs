/*
 * Lets LogException report a caught exception under a new message, while trace, data, source and
 * help link still come from the caught one.
 */
using System.Collections;

namespace Gildrun.Core;

public static partial class KTRLogger
{
    /// <summary>A caught exception as it is reported: its message also tells where it was caught and why it matters.</summary>
    public sealed class QVException : Exception
    {
        readonly Exception originalException;

        /// <summary>
        /// The caught exception's own inner one becomes InnerException here, so the caught one's
        /// type shows only in the message.
        /// </summary>
        public QVException(string name, string reason, Exception exception)
            : base($"{exception.GetType()} : {exception.Message} : {name} : {reason}", exception.InnerException)
        {
            originalException = exception;
            HResult = exception.HResult;
        }

        /// <summary>
        /// LogException creates this without throwing it, so its own trace would be null.
        /// </summary>
        public override string? StackTrace => originalException.StackTrace;
        public override IDictionary Data => originalException.Data;

        public override string? Source
        {
            get => originalException.Source;
            set => originalException.Source = value;
        }

        public override string? HelpLink
        {
            get => originalException.HelpLink;
            set => originalException.HelpLink = value;
        }
    }
}
