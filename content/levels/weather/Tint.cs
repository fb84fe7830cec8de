using System.Runtime.CompilerServices;

namespace GameContent;

/// <summary>Other colours for all that is green, as dark or light as that was. Some grow beside each other.</summary>
internal sealed record Tint(string Name, params (Color Dark, Color Light)[] Colors)
{
    /// <summary>Metres from one colour to the next.</summary>
    private const float Patch = 11;

    // How light greens are.
    private const float Darkest = 0.35f;
    private const float Lightest = 0.86f;

    public Mesh On(Mesh mesh) =>
        ContentStore
            .Shared("tint " + Name, static () => new ConditionalWeakTable<Mesh, Mesh>())
            .GetValue(mesh, source => source.Recoloured(Name, At));

    public Color On(Color color) => At(Vector3.Zero, color);

    private Color At(Vector3 place, Color color)
    {
        // Neither earth nor water.
        if (color.G < color.R * 1.02f || color.G < color.B * 1.12f)
            return color;
        var light = Maths.Clamp01((color.G - Darkest) / (Lightest - Darkest));
        var at = Maths.Clamp01(0.5f + 2.4f * Relief.At(place.X / Patch, place.Z / Patch, 61)) * (Colors.Length - 1);
        var one = Colors[(int)at];
        var other = Colors[Math.Min((int)at + 1, Colors.Length - 1)];
        return Color
            .Lerp(Color.Lerp(one.Dark, one.Light, light), Color.Lerp(other.Dark, other.Light, light), at - (int)at)
            .WithAlpha(color.A);
    }
}
