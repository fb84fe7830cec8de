/*
 * Holds a colour as four floats and converts it to and from hexadecimal text. Neither the
 * constructor nor the operators clamp, so sums and products can leave the range from 0 to 1; Lerp
 * limits only its fraction, and ToString limits what it writes. TryParse does the reading, and Hex
 * wraps it for callers that want an exception instead of a result flag.
 */
using System.Globalization;

namespace Stage;

/// <summary>An sRGB colour with alpha. All values are from 0 to 1.</summary>
public struct Color(float r, float g, float b, float a = 1) : IEquatable<Color>
{
    public float R = r;
    public float G = g;
    public float B = b;
    public float A = a;

    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0);
    public static readonly Color Green = new(0, 1, 0);
    public static readonly Color Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, 0.92f, 0.016f);
    public static readonly Color Gray = new(0.5f, 0.5f, 0.5f);

    public static Color Lerp(Color a, Color b, float t)
    {
        t = Maths.Clamp01(t);
        return new Color(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public readonly Color WithAlpha(float alpha) => new(R, G, B, alpha);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA". The "#" is optional.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        // A failed parse also leaves white in the out parameter.
        color = White;
        if (text is null)
            return false;
        var digits = text.AsSpan().TrimStart('#');
        if (
            digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)
        )
            return false;
        // Six digits get an opaque alpha byte, so both forms share one layout: FF8800 becomes
        // FF8800FF.
        if (digits.Length == 6)
            value = value << 8 | 0xFF;
        // The bytes are red, green, blue, alpha from the top: FF8800FF gives 1, 136 / 255, 0 and
        // 1.
        color = new Color((value >> 24) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    /// <summary>Converts a colour code such as "#FF8800". Throws if it is invalid.</summary>
    public static Color Hex(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    public override readonly string ToString()
    {
        // Clamping keeps each channel at two digits; 0.5 gives 127.5, which rounds to 128, written
        // as 80.
        static int Byte(float value) => (int)MathF.Round(Maths.Clamp01(value) * 255);
        return string.Create(CultureInfo.InvariantCulture, $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}");
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Alpha is scaled too, so halving an opaque colour also makes it half transparent.
    /// </summary>
    public static Color operator *(Color a, float b) => new(a.R * b, a.G * b, a.B * b, a.A * b);

    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    public static bool operator ==(Color a, Color b) => a.Equals(b);

    public static bool operator !=(Color a, Color b) => !a.Equals(b);

    public static implicit operator Vector4(Color color) => new(color.R, color.G, color.B, color.A);

    /// <summary>
    /// Compares exactly, so colours that differ only by rounding are unequal.
    /// </summary>
    public readonly bool Equals(Color other) => R == other.R && G == other.G && B == other.B && A == other.A;

    public override readonly bool Equals(object? other) => other is Color color && Equals(color);

    public override readonly int GetHashCode() => HashCode.Combine(R, G, B, A);
}
