namespace GameContent;

/// <summary>What the camera sees for a moment while the scene changes before it.</summary>
internal static class Blink
{
    public static SceneObject Put(SceneBuilder s, SceneObject eye)
    {
        // Wide enough for any view.
        var mesh = s.Shared("mesh blink", static () => new MeshBuilder().Paint(Color.Black).Box(default, new(9, 9, 0.1f)).Build("blink"));
        var lid = s.Put("Blink", mesh, Paint, eye, new Vector3(0, 0, 0.6f)).WithoutShadow();
        lid.SetActive(false);
        return lid;
    }

    private static Material Paint =>
        ContentStore.Shared("blink", static () => new Surface { Light = SurfaceLight.Unlit, Fog = false }.Make("blink"));
}
