using System.Runtime.CompilerServices;

namespace GameContent;

/// <summary>Replaces the greens of a mesh with other colours of the same brightness. Several colours alternate in patches.</summary>
internal sealed record Tint(string Name, params (Color Dark, Color Light)[] Colors)
{
    /// <summary>Size of a patch in which one of the colours replaces green, in metres.</summary>
    private const float PatchSize = 11;

    /// <summary>Green component of the darkest green.</summary>
    private const float DarkestGreen = 0.35f;

    /// <summary>Green component of the lightest green.</summary>
    private const float LightestGreen = 0.86f;

    public Mesh On(Mesh mesh) =>
        ContentStore
            .Shared("tint " + Name, static () => new ConditionalWeakTable<Mesh, Mesh>())
            .GetValue(mesh, source => source.Recoloured(Name, At));

    public Color On(Color color) => At(Vector3.Zero, color);

    private Color At(Vector3 place, Color color)
    {
        // Only recolour greens. Earth and water keep their colours.
        if (color.G < color.R * 1.02f || color.G < color.B * 1.12f)
            return color;
        var light = Maths.Clamp01((color.G - DarkestGreen) / (LightestGreen - DarkestGreen));
        var at = Maths.Clamp01(0.5f + 2.4f * Relief.At(place.X / PatchSize, place.Z / PatchSize, 61)) * (Colors.Length - 1);
        var one = Colors[(int)at];
        var other = Colors[Math.Min((int)at + 1, Colors.Length - 1)];
        return Color
            .Lerp(Color.Lerp(one.Dark, one.Light, light), Color.Lerp(other.Dark, other.Light, light), at - (int)at)
            .WithAlpha(color.A);
    }
}
