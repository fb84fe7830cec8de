using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Values of the current frame for all shaders, in the memory layout that they expect.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct FrameValues
{
    public Matrix4x4 ToClip;
    public Matrix4x4 FromClip;
    public Matrix4x4 ToShadow;

    /// <summary>Position of the camera. W is 1 for an orthographic camera.</summary>
    public Vector4 CameraPosition;

    public Vector4 Forward;
    public Vector4 SunDirection;
    public Vector4 SunLight;
    public Vector4 SkyLight;
    public Vector4 GroundLight;

    /// <summary>X: distance at which fog begins. Y: 1 divided by the distance from there to full fog. Z: 1 if fog is on.</summary>
    public Vector4 Fog;

    // Colours of the fog at the horizon, above it and at the top: sRGB values in low quality, otherwise linear light.
    public Vector4 FogLow;
    public Vector4 FogMiddle;
    public Vector4 FogTop;

    public Vector4 SkyLow;
    public Vector4 SkyMiddle;
    public Vector4 SkyTop;

    /// <summary>X is the width of a shadow's soft edge, as a fraction of the shadow map.</summary>
    public Vector4 Shadow;

    public LampArray LampPlaces;
    public LampArray LampLights;

    /// <summary>
    /// X: real time in seconds. Y: number of lamps. Z: number of lamps that are near enough to the camera to light their surroundings.
    /// </summary>
    public Vector4 Time;

    /// <summary>
    /// Rows of lamps on both sides of the course. X: distance of the rows from the centre of the course. Y: height of the lamps. Z:
    /// distance between two lamps. W: 1 if there are any lamps.
    /// </summary>
    public Vector4 Rows;

    public Vector4 RowLight;

    [InlineArray(Lamps)]
    public struct LampArray
    {
        private Vector4 _first;
    }

    public const int Lamps = 4;
}
