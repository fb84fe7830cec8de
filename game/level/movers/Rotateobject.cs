namespace Game;

/// <summary>Rotates at a steady speed about its vertical axis, from a random start angle.</summary>
public sealed class Rotateobject : Component
{
    /// <summary>Rotation speed, in degrees per second.</summary>
    public float speed;

    protected override void OnFirstFrame() => Transform.Turn(0, Chance.Range(0f, 360f), 0);

    protected override void FrameStep() => Transform.Turn(0, speed * Time.Delta, 0);
}
