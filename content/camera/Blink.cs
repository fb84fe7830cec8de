namespace GameContent;

/// <summary>A black plane directly in front of the camera. The rig shows it for a moment while the scene changes.</summary>
internal static class Blink
{
    public static SceneObject Put(SceneBuilder s, SceneObject camera)
    {
        // Fills the frame at any field of view.
        var mesh = s.Shared("mesh blink", static () => new MeshBuilder().Paint(Color.Black).Box(default, new(9, 9, 0.1f)).Build("blink"));
        var lid = s.Put("Blink", mesh, Paint, camera, new Vector3(0, 0, 0.6f)).WithoutShadow();
        lid.SetActive(false);
        return lid;
    }

    private static Material Paint =>
        ContentStore.Shared("blink", static () => new Surface { Light = SurfaceLight.Unlit, Fog = false }.Make("blink"));
}
