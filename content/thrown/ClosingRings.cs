namespace GameContent;

/// <summary>Two rings around somebody in the air, one of which closes: when they meet, a tap counts.</summary>
internal sealed class ClosingRings : Component
{
    private const float Closing = 1.5f;

    public Transform closing = null!;

    /// <param name="radius">Metres, of both when they have met.</param>
    public static ClosingRings Put(SceneBuilder s, SceneObject parent, float radius)
    {
        var rings = s.Object("Rings", parent).Add<ClosingRings>();
        s.Put("Ring", Descent.Ring(radius, 0.18f * radius, Palette.White), Paints.Matte, rings.Object).WithoutShadow();
        rings.closing = s.Put("Closing", Descent.Ring(radius, 0.18f * radius, Palette.ConeOrange), Paints.Matte, rings.Object, new Vector3(0, 0.05f, 0)).WithoutShadow().Transform;
        rings.Hide();
        return rings;
    }

    /// <summary>They turn to the camera: where he comes down may be out of the picture.</summary>
    /// <param name="left">Seconds until they meet.</param>
    public void Show(Vector3 at, float left)
    {
        Object.SetActive(true);
        Transform.Position = at;
        var size = 1 + Math.Max(left, 0) * Closing;
        closing.LocalScale = new Vector3(size, 1, size);
        if (Camera.Main is { } eye)
            Transform.Rotation = eye.Transform.Rotation * Maths.FromEuler(-90, 0, 0);
    }

    public void Hide() => Object.SetActive(false);
}
