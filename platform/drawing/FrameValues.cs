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

    /// <summary>Distance at which fog begins, 1 divided by its length, and 1 if fog is on.</summary>
    public Vector4 Fog;

    // Colours of the fog: those of the sky, or its own. Without shadows and glow, these are screen colours, otherwise light.
    public Vector4 FogLow;
    public Vector4 FogMiddle;
    public Vector4 FogTop;

    public Vector4 SkyLow;
    public Vector4 SkyMiddle;
    public Vector4 SkyTop;

    /// <summary>X: radius of the soft edge in the shadow map.</summary>
    public Vector4 Shadow;

    public LampArray LampPlaces;
    public LampArray LampLights;

    /// <summary>Real seconds, the number of lamps, and how many of them light their surroundings.</summary>
    public Vector4 Time;

    /// <summary>Rows of lamps on both sides: distance from the centre, height, and spacing. W is 1 if there are any.</summary>
    public Vector4 Rows;

    public Vector4 RowLight;

    [InlineArray(Lamps)]
    public struct LampArray
    {
        private Vector4 _first;
    }

    public const int Lamps = 4;
}
