using System.Security.Cryptography;
using System.Text;

namespace Gildrun.Services;

public static partial class LocKey
{
    public enum Type { KTR = 0, Game = 1 }

    /// <summary>The number of a key, which follows from its name alone.</summary>
    internal static int ValueOf(Type set, string name) =>
        BitConverter.ToInt32(MD5.HashData(Encoding.UTF8.GetBytes(set == Type.Game ? "Game" + name : name)));
}
