namespace Stage;

/// <summary>Sky, ambient light and fog of a scene. Only those of the active scene are used.</summary>
public sealed class SceneLighting
{
    internal static readonly Color NeutralAmbient = new(168 / 255f, 168 / 255f, 168 / 255f);

    public static SceneLighting Current => Scenes.Active.Lighting;

    /// <summary>Material of the sky. Null shows the camera's clear colour.</summary>
    public Material? Sky { get; set; }

    public Color Ambient { get; set; } = NeutralAmbient;

    public bool Fog { get; set; }

    /// <summary>Colour of the fog. White uses the colour of the sky behind it.</summary>
    public Color FogColor { get; set; } = Color.White;

    public float FogStart { get; set; } = 1000;

    public float FogEnd { get; set; } = 2500;

    /// <summary>
    /// The area with shadows begins near this object and extends in the direction in which the camera looks. If this is null, the area
    /// begins near the camera.
    /// </summary>
    public Transform? ShadowFocus { get; set; }
}
