using System.Globalization;

namespace Game;

/// <summary>Adds colours to texts for the log.</summary>
public static class ColorLog
{
    public const string ColorPattern = "<color={0}>{1}</color>";
    public const string RedText = "red";
    public const string OrangeText = "orange";
    public const string YellowText = "yellow";
    public const string GreenText = "#47FF00";
    public const string BlueText = "blue";

    public static string RedMessage(string message) => Paint(RedText, message);

    public static string OrangeMessage(string message) => Paint(OrangeText, message);

    public static string YellowMessage(string message) => Paint(YellowText, message);

    public static string GreenMessage(string message) => Paint(GreenText, message);

    public static string BlueMessage(string message) => Paint(BlueText, message);

    public static string ColorMessage(Color color, string message) =>
        Paint(string.Create(CultureInfo.InvariantCulture, $"#{Level(color.R):X2}{Level(color.G):X2}{Level(color.B):X2}"), message);

    private static byte Level(float channel) => (byte)MathF.Round(Maths.Clamp01(channel) * 255);

    private static string Paint(string color, string message) =>
        string.Format(CultureInfo.InvariantCulture, ColorPattern, color, message);
}
