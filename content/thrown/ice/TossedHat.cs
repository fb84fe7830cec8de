namespace GameContent;

/// <summary>The hat and nose of the last snowman that has burst. They fly on in an arc.</summary>
internal sealed class TossedHat : Component
{
    private const float Gravity = 14;

    /// <summary>Height of the hat above the ground while it is still on a snowman of normal size, in metres.</summary>
    private const float HatHeight = 2.5f;

    /// <summary>Sideways and upward speed of the snowman's flying hat, in metres per second.</summary>
    private static readonly Vector2 TossSpeed = new(2.6f, 6.5f);

    /// <summary>Spin of the snowman's flying hat around each axis, in degrees per second.</summary>
    private static readonly Vector3 SpinSpeed = new(50, 260, 70);

    private Vector3 _velocity;
    private float _seconds;

    public static TossedHat Put(SceneBuilder s, SceneObject parent)
    {
        var hat = s.Put("Hat", IceThings.Hat, Paints.Matte, parent);
        hat.SetActive(false);
        return hat.Add<TossedHat>();
    }

    /// <param name="carried">The velocity that the hat takes over from the character.</param>
    /// <param name="side">1 tosses the hat to the right, -1 to the left.</param>
    public void Toss(Transform man, Vector3 carried, int side)
    {
        _velocity = carried + new Vector3(side * TossSpeed.X, TossSpeed.Y, 0);
        _seconds = 0;
        Transform.LocalScale = man.LocalScale;
        Transform.Position = man.Position + HatHeight * man.LocalScale.Y * Vector3.UnitY;
        Object.SetActive(true);
    }

    protected override void FrameStep()
    {
        _seconds += Time.Delta;
        _velocity.Y -= Gravity * Time.Delta;
        Transform.SetPose(Transform.Position + _velocity * Time.Delta, Maths.FromEuler(SpinSpeed * _seconds));
        if (Transform.Position.Y < 0)
            Object.SetActive(false);
    }
}
