namespace GameContent;

/// <summary>Moves the camera from view to view and lets it sway a little, which gives a sense of depth.</summary>
internal sealed class ShowroomCamera : Component
{
    private const double SecondsPerView = 6;

    /// <summary>Position and Euler angles of each view.</summary>
    public (Vector3 At, Vector3 Turn)[] views = [];

    protected override void LateStep()
    {
        if (views.Length == 0)
            return;
        var (at, turn) = views[(int)(Time.Now / SecondsPerView) % views.Length];
        var sway = MathF.Sin((float)Time.Now * 0.6f);
        Transform.LocalPosition = at + Vector3.Transform(new Vector3(sway * 0.25f, 0, 0), Maths.FromEuler(turn));
        Transform.LocalEuler = turn + new Vector3(0, -sway * 0.9f, 0);
    }
}
