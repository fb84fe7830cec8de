namespace Stage;

/// <summary>
/// An image of the scene as seen from the sun, with distances in place of colours. What the sun does not see lies in shadow.
/// </summary>
internal sealed class ShadowMap
{
    /// <summary>How far the sun's view reaches, in metres: far enough to include tall objects that cast long shadows.</summary>
    private const float Depth = 260;

    // Maps clip space (-1 to 1) to texture space (0 to 1).
    private static readonly Matrix4x4 ToTexture = Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);

    private GpuTarget? _target;

    /// <summary>
    /// Places the sun's view around the visible area. It moves by whole pixels of the map, because the edges of shadows would flicker
    /// otherwise.
    /// </summary>
    public void Place(ref FrameValues values, Light sun, Camera camera, int pictureHeight)
    {
        // Most of the shadow map lies ahead of the shadow focus, because the camera sees little behind that point.
        var radius = Math.Max(1, Quality.ShadowDistance) / 2;
        var place = camera.Transform;
        var ahead = Maths.Normalise(place.Forward with { Y = 0 });
        var center = (SceneLighting.Current.ShadowFocus.OrNone()?.Position ?? place.Position) + ahead * (radius * 0.8f);

        // The shadow map gets a size that fits the image, because a finer one would only cost time.
        var size = Math.Min((int)Quality.ShadowResolution, Math.Max(512, pictureHeight * 2));
        size = Math.Min(size, Gpu.LargestTexture);
        if (_target is not { IsAlive: true } || _target.Width != size)
        {
            _target?.Dispose();
            _target = new GpuTarget(size, size, color: null);
            _target.Depth!.SetComparison();
        }

        var turn = sun.Transform.Rotation;
        var back = Quaternion.Inverse(turn);
        var pixel = 2 * radius / size;
        var inLight = Vector3.Transform(center, back);
        inLight.X = MathF.Round(inLight.X / pixel) * pixel;
        inLight.Y = MathF.Round(inLight.Y / pixel) * pixel;
        center = Vector3.Transform(inLight, turn);
        var direction = Vector3.Transform(Vector3.UnitZ, turn);
        var view = Matrix4x4.CreateLookAtLeftHanded(center - direction * Depth, center, Vector3.Transform(Vector3.UnitY, turn));
        var projection = Matrix4x4.CreateOrthographicLeftHanded(2 * radius, 2 * radius, 0, Depth + Math.Max(Depth, radius));
        values.ToClip = view * projection * Camera.FullDepth;
        values.ToShadow = values.ToClip * ToTexture;
        values.Shadow = new Vector4(1.9f / size, 0, 0, 0);
    }

    /// <summary>Frees the memory of the shadow map until shadows are needed again.</summary>
    public void GiveUp()
    {
        _target?.Dispose();
        _target = null;
    }

    public void Begin()
    {
        Gpu.SetTarget(_target);
        Gpu.Clear(null, depth: true);
        Gpu.SetDepthOffset(1.5f, 2);
    }

    public void End()
    {
        Gpu.SetDepthOffset(0, 0);
        _target!.Depth!.Bind(MaterialProgram.ShadowUnit);
    }
}
