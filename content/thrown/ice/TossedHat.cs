namespace GameContent;

/// <summary>What is left of the last snowman who has burst: his hat and his nose fly on in an arc.</summary>
internal sealed class TossedHat : Component
{
    private const float Gravity = 14;

    /// <summary>Metres above the ice, of the hat of a snowman of the usual size.</summary>
    private const float Height = 2.5f;

    /// <summary>Metres a second: away from who has hit him, and up.</summary>
    private static readonly Vector2 Leap = new(2.6f, 6.5f);

    /// <summary>Degrees a second.</summary>
    private static readonly Vector3 Spin = new(50, 260, 70);

    private Vector3 _speed;
    private float _seconds;

    public static TossedHat Put(SceneBuilder s, SceneObject parent)
    {
        var hat = s.Put("Hat", IceThings.Hat, Paints.Matte, parent);
        hat.SetActive(false);
        return hat.Add<TossedHat>();
    }

    /// <param name="along">Metres a second, with who has hit him.</param>
    /// <param name="side">Of him, as seen by the other one.</param>
    public void Toss(Transform man, Vector3 along, int side)
    {
        _speed = along + new Vector3(side * Leap.X, Leap.Y, 0);
        _seconds = 0;
        Transform.LocalScale = man.LocalScale;
        Transform.Position = man.Position + Height * man.LocalScale.Y * Vector3.UnitY;
        Object.SetActive(true);
    }

    protected override void FrameStep()
    {
        _seconds += Time.Delta;
        _speed.Y -= Gravity * Time.Delta;
        Transform.SetPose(Transform.Position + _speed * Time.Delta, Maths.FromEuler(Spin * _seconds));
        if (Transform.Position.Y < 0)
            Object.SetActive(false);
    }
}
