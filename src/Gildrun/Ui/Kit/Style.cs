namespace Gildrun.Ui.Kit;

/// <summary>
/// The look of the interface in numbers. Lengths are units of the canvas, whose short side has 2048 of them. Every text
/// colour has a contrast of at least 4.5 on the grounds it is meant for.
/// </summary>
public static class Style
{
    // Grounds.
    public static readonly Color Ivory = Color.FromHex("#FBF6EA");
    public static readonly Color Parchment = Color.FromHex("#EFE3C8");
    public static readonly Color Spruce = Color.FromHex("#0F3B33");
    public static readonly Color Night = Color.FromHex("#0B2530");

    public static readonly Color NightPanel = Color.FromHex("#0E2C38");

    /// <summary>Over the table, behind a popup.</summary>
    public static readonly Color Dim = Color.FromHex("#05161AA8");

    /// <summary>White when it fades in.</summary>
    public static readonly Color Unseen = Color.White.WithAlpha(0);

    // Accents.
    public static readonly Color Moss = Color.FromHex("#2F6B4F");
    public static readonly Color Gold = Color.FromHex("#D9A441");
    public static readonly Color LightGold = Color.FromHex("#F2D08A");
    public static readonly Color Red = Color.FromHex("#C4342B");
    public static readonly Color Line = Color.FromHex("#E3C88F");

    /// <summary>Added to a green or dark face, it makes gold.</summary>
    public static readonly Color Glow = Color.FromHex("#6B5A2E");

    /// <summary>Added to a green face with words, which can still be read.</summary>
    public static readonly Color SoftGlow = Color.FromHex("#2D0E00");
    public static readonly Color ScrollThumb = Color.FromHex("#BDA36B");

    // Texts on ivory and parchment; dark ink on gold. On dark grounds texts are ivory or light gold.
    public static readonly Color Ink = Color.FromHex("#1F2530");
    public static readonly Color SoftInk = Color.FromHex("#5C5747");
    public static readonly Color GoldInk = Color.FromHex("#7F5416");
    public static readonly Color DisabledInk = Color.FromHex("#575142");
    public static readonly Color DarkInk = Color.FromHex("#2B1B04");

    /// <summary>Captions on dark grounds.</summary>
    public static readonly Color PaleInk = Color.FromHex("#DCE6D8");
    public static readonly Color DisabledPaleInk = Color.FromHex("#8FA69B");

    // Type, from large to small. Left-aligned; see TextStyle.Align.
    public static readonly TextStyle DisplayText = Serif(128);
    public static readonly TextStyle TitleText = Serif(96) with { SmallestSize = 40 };
    public static readonly TextStyle ValueText = Sans("Lato-Black", 72);
    public static readonly TextStyle NumberText = Sans("Lato-Black", 60) with { Wraps = false, SmallestSize = 36 };
    public static readonly TextStyle SectionText = Serif(52);
    public static readonly TextStyle ButtonText = Sans("Lato-Black", 52) with { SmallestSize = 28 };
    public static readonly TextStyle SmallButtonText = ButtonText with { Size = 44 };
    public static readonly TextStyle BodyText = Sans("Lato-Regular", 46) with { LineHeight = 66 / 46f };
    public static readonly TextStyle RowText = Sans("Lato-Bold", 46) with { SmallestSize = 28 };
    public static readonly TextStyle SecondText = Sans("Lato-Regular", 40) with { SmallestSize = 28 };
    public static readonly TextStyle CaptionText = Sans("Lato-Bold", 36);

    // Distances.
    public const float Tight = 12;
    public const float Near = 24;
    public const float Close = 32;
    public const float Gap = 48;
    public const float Wide = 64;
    public const float PanelPadding = 110;

    /// <summary>What a popup leaves free above and below.</summary>
    public const float ScreenMargin = 74;

    // Widths of popups.
    public const float MessageWidth = 1240;
    public const float MenuWidth = 1360;
    public const float ListWidth = 1560;

    // Controls.
    public const float ButtonHeight = 144;
    public const float LargeButtonHeight = 184;
    public const float SmallButtonHeight = 104;
    public const float ButtonPadding = 48;
    public const float SmallButtonPadding = 36;
    public const float ButtonGap = 40;
    public const float RoundButton = 144;
    public const float CloseButton = 100;
    public const float RowHeight = 116;
    public const float SectionHeight = 80;
    public const float SelectorHeight = 88;
    public const float ProgressHeight = 36;
    public const float SmallProgressHeight = 24;
    public const float BadgeHeight = 60;

    // Icons.
    public const float SmallIcon = 44;
    public const float RowIcon = 60;
    public const float ButtonIcon = 68;
    public const float LargeIcon = 84;

    static TextStyle Serif(float size) => Sans("Vollkorn-Bold", size);

    static TextStyle Sans(string font, float size) =>
        new() { Font = Resources.Load<Font>($"Fonts/{font}"), Size = size, Align = TextAlign.Left };
}
