/*
 * Gives each icon a property that loads its sprite by file name from one folder. All of them go
 * through Load, which turns a missing picture into an exception with the name in it, so callers
 * get a sprite or an error but never null. Nothing is kept here: each read asks Resources again,
 * so code that needs an icon often should hold on to it.
 */
namespace Gildrun.Ui.Kit;

/// <summary>The icons, white: the colour of the picture tints them.</summary>
public static class Icons
{
    /// <summary>
    /// The file name is the property's name in lower case with hyphens between the words: CardBack
    /// reads "card-back", Speed1 reads "speed-1". A new icon needs its file in the folder and a
    /// line here.
    /// </summary>
    public static Sprite Back => Load("back");
    public static Sprite Badge => Load("badge");
    public static Sprite Bell => Load("bell");
    public static Sprite Bin => Load("bin");
    public static Sprite Calendar => Load("calendar");
    public static Sprite CardBack => Load("card-back");
    public static Sprite CardFace => Load("card-face");
    public static Sprite Chart => Load("chart");
    public static Sprite Check => Load("check");
    public static Sprite Clock => Load("clock");
    public static Sprite Close => Load("close");
    public static Sprite Cloud => Load("cloud");
    public static Sprite Coin => Load("coin");
    public static Sprite Compass => Load("compass");
    public static Sprite Crown => Load("crown");
    public static Sprite Download => Load("download");
    public static Sprite Draw => Load("draw");
    public static Sprite Experience => Load("experience");
    public static Sprite Fireworks => Load("fireworks");
    public static Sprite Flower => Load("flower");
    public static Sprite Folder => Load("folder");
    public static Sprite Forward => Load("forward");
    public static Sprite Gift => Load("gift");
    public static Sprite Goals => Load("goals");
    public static Sprite Help => Load("help");
    public static Sprite Hint => Load("hint");
    public static Sprite Information => Load("information");
    public static Sprite Jigsaw => Load("jigsaw");
    public static Sprite Leaderboard => Load("leaderboard");
    public static Sprite Leaf => Load("leaf");
    public static Sprite Lock => Load("lock");
    public static Sprite Mail => Load("mail");
    public static Sprite Map => Load("map");
    public static Sprite Moon => Load("moon");
    public static Sprite More => Load("more");
    public static Sprite Moves => Load("moves");
    public static Sprite NewDeal => Load("new-deal");
    public static Sprite Number => Load("number");
    public static Sprite Palette => Load("palette");
    public static Sprite Pause => Load("pause");
    public static Sprite Person => Load("person");
    public static Sprite Photo => Load("photo");
    public static Sprite Play => Load("play");
    public static Sprite Replay => Load("replay");
    /// <summary>
    /// The one name that does not follow the pattern: the words are the other way round in the
    /// file, so a search for "sad-card" finds nothing.
    /// </summary>
    public static Sprite SadCard => Load("card-sad");
    public static Sprite Score => Load("score");
    public static Sprite Settings => Load("settings");
    public static Sprite Share => Load("share");
    public static Sprite Shield => Load("shield");
    public static Sprite SoundOn => Load("sound-on");
    public static Sprite Speed1 => Load("speed-1");
    public static Sprite Speed2 => Load("speed-2");
    public static Sprite Speed3 => Load("speed-3");
    public static Sprite Star => Load("star");
    public static Sprite Stop => Load("stop");
    public static Sprite Streak => Load("streak");
    public static Sprite ThumbsUp => Load("thumbs-up");
    public static Sprite Swap => Load("swap");
    public static Sprite Trophy => Load("trophy");
    public static Sprite Turn => Load("turn");
    public static Sprite Undo => Load("undo");
    public static Sprite Wand => Load("wand");
    public static Sprite Warning => Load("warning");

    /// <summary>
    /// For "bell" the path is Images/Interface/icons/bell, without an extension. A wrong name is
    /// not noticed at build time or at start, but when the property is first read; the gallery
    /// reads only some of the icons.
    /// </summary>
    static Sprite Load(string name) =>
        Resources.Load<Sprite>($"Images/Interface/icons/{name}") ?? throw new FileNotFoundException($"There is no icon \"{name}\"");
}
