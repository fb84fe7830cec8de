namespace Game;

/// <summary>Starts several animations together, each slightly further advanced than the previous one.</summary>
public sealed class AnimatedObjectDeltaOffset : Component
{
    /// <summary>Time offset between two animations, in seconds.</summary>
    public float deltaOffset = 0.1f;
    public AnimatedObject[] anims = [];

    protected override void OnFirstFrame()
    {
        if (anims.Length == 0 || anims.Length != Transform.ChildCount)
            anims = [.. AllBelow<AnimatedObject>()];
        var offset = 0f;
        foreach (var animation in anims)
        {
            animation.DeltaStartTime = offset;
            animation.Enable();
            offset += deltaOffset;
        }
    }
}
