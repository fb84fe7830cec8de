namespace GameContent;

/// <summary>Leaves the picture when the eye comes so near after a run that nothing else would be seen.</summary>
internal sealed class OutOfTheWay : Component
{
    private const float Room = 14;

    public Renderer seen = null!;

    protected override void LateStep()
    {
        if (!GameManager.inGameplay && Camera.Main is { } camera)
            seen.Enabled = camera.Transform.Position.Z < Transform.Position.Z - Room;
    }
}
