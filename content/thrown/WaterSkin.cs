namespace GameContent;

/// <summary>Carries whoever makes himself flat on the water, like a skipping stone: as long as he is fast.</summary>
internal sealed class WaterSkin : Component
{
    private const float LeastSpeed = 6;

    private BoxCollider _box = null!;

    /// <param name="height">Of the water.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float height)
    {
        var skin = s.Object("WaterSkin", scenery, new Vector3(0, height, 150));
        skin.Layer = Layers.Index("Water");
        var box = skin.Add<BoxCollider>();
        (box.Center, box.Size) = (new Vector3(0, -0.3f, 0), new Vector3(100, 0.6f, 400));
        skin.Add<WaterSkin>()._box = box;
    }

    protected override void FrameStep() =>
        _box.Enabled = PlayerInput.PointerHeld && RagdollController.Ins is { } character && character.velocity.Length() > LeastSpeed;
}
