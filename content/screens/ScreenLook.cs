using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Colours, styles and basic elements of all screens: dark rounded boxes, bars in warm colours, and bold white letters with a dark outline.
/// </summary>
internal static class ScreenLook
{
    public static readonly Color Ink = Color.Hex("#172B57");
    public static readonly Color Panel = Ink.WithAlpha(0.78f);
    public static readonly Color Sun = Color.Hex("#FFC928");
    public static readonly Color SunLight = Color.Hex("#FFE494");
    public static readonly Color Track = Color.Hex("#606E8C");
    public static readonly Color Red = Color.Hex("#F0252F");

    /// <summary>A light red for letters. It stands out from their dark outline.</summary>
    public static readonly Color RedLetters = Color.Hex("#FF7D6B");

    public static readonly Color Green = Color.Hex("#3DBB4A");
    public static readonly Color Blue = Color.Hex("#2F86E0");

    /// <summary>Colour of offers that cost a video. It is dull, so that players first see the buttons that need no video.</summary>
    public static readonly Color Offer = Color.Hex("#34507F");

    public static readonly BoxStyle Pill = new() { Fill = Panel, Radius = BoxStyle.Round };

    public static readonly BoxStyle Card = new()
    {
        Fill = Ink.WithAlpha(0.94f),
        Radius = 56,
        Border = Color.White.WithAlpha(0.12f),
        BorderWidth = 6,
        Shadow = Color.Black.WithAlpha(0.35f),
        ShadowDrop = 16,
        ShadowSoftness = 40,
    };

    public static readonly BarStyle Bar = new()
    {
        Track = new BoxStyle { Fill = Track, Border = Ink, BorderWidth = 8, Radius = BoxStyle.Round },
        Fill = new BoxStyle { Fill = Sun, Shine = SunLight, Radius = BoxStyle.Round },
        Knob = new BoxStyle { Fill = Red, Border = Color.White, BorderWidth = 9, Radius = BoxStyle.Round },
        KnobSize = 68,
    };

    public static BoxStyle Key(Color color) => new()
    {
        Fill = color,
        Radius = 44,
        Shine = Color.White.WithAlpha(0.28f),
        Lip = Color.Lerp(color, Ink, 0.45f),
        LipHeight = 14,
        Border = Ink,
        BorderWidth = 8,
    };

    /// <summary>
    /// Adds a label with the translation of a key, fitted into its place. If the key is empty, the caller sets the text later.
    /// </summary>
    public static Label Text(SceneObject parent, string name, Place place, string key, int size, float outline = 0)
    {
        var made = Ui.Element<Label>(parent, name, place);
        made.Font = GameFonts.Screen;
        made.DefaultFontSize = size;
        made.Alignment = Alignment.MiddleCenter;
        made.Wrapping = WrapMode.Allowed;
        made.TakesPointer = false;
        if (key.Length > 0)
            made.LocalizedStringKey = key;
        else
            made.UseNonLocalizedTextInput = true;
        AddOutline(made, outline);
        return made;
    }

    /// <summary>Adds a text for numbers and names, which are the same in every language.</summary>
    public static UiText Number(SceneObject parent, string name, Place place, int size, float outline = 0)
    {
        var made = Ui.Element<UiText>(parent, name, place);
        made.Font = GameFonts.Screen;
        made.FontSize = size;
        made.Alignment = Alignment.MiddleCenter;
        made.TakesPointer = false;
        AddOutline(made, outline);
        return made;
    }

    private static void AddOutline(UiText text, float width)
    {
        if (width <= 0)
            return;
        var border = text.Object.Add<Outline>();
        border.Width = width;
        border.Drop = width / 2;
        border.Color = Ink;
    }

    public static Button Button(SceneObject parent, string name, Place place, string key, Color color, int size = 56)
    {
        var button = Ui.Button(parent, name, place, Key(color));
        Text(button.Object, "Text", Place.Fill(new Padding(26, 26, 12, 24)), key, size, outline: 5);
        return button;
    }

    /// <summary>Makes a panel slide in from an edge of the screen and back.</summary>
    public static GuiRectAnim Slide(SceneObject panel, GuiRectAnim.AnimDirection from)
    {
        var slide = panel.Add<GuiRectAnim>();
        slide.myDirection = from;
        return slide;
    }

    /// <summary>Makes a panel appear and disappear without sliding.</summary>
    /// <param name="wait">Time to wait until the previous panel in this place is gone, in seconds of real time.</param>
    /// <param name="text">Kind of text during a run. Texts of different kinds don't cover each other.</param>
    public static GuiRectAnim Appear(SceneObject panel, float wait = 0, RunText text = RunText.Apart)
    {
        var still = Slide(panel, GuiRectAnim.AnimDirection.custom);
        var fade = panel.Add<FadeInPlace>();
        fade.panel = still;
        fade.group = panel.Get<CanvasGroup>() ?? panel.Add<CanvasGroup>();
        fade.wait = wait;
        fade.text = text;
        return still;
    }

    /// <summary>Adds a dark layer behind a screen of the game. It keeps presses from reaching what is behind the screen.</summary>
    public static GuiImageAnim Dimmer(SceneObject board, float alpha = 0.55f)
    {
        // The dark layer is larger than the display, because everything shrinks while an ad banner is shown.
        var dimmer = Ui.Box(board, "Dimmer", Place.Fill(-60), Ink.WithAlpha(alpha));
        var fade = dimmer.Object.Add<GuiImageAnim>();
        // The dark layer blocks presses only from the moment it appears. While it fades out, presses already reach what is behind it.
        fade.OnShowStartEvent.Bind(dimmer, static d => d.TakesPointer = true);
        fade.OnHideStartEvent.Bind(dimmer, static d => d.TakesPointer = false);
        return fade;
    }
}
