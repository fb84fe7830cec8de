namespace GameContent;

/// <summary>
/// A small drone that has found the hero before he leaps: one sees at once whom he is up against. It flees as he does, nobody is
/// to tap it.
/// </summary>
internal sealed class Lookout : Component
{
    private const float Size = 0.42f;

    /// <summary>Metres a second, and metres after which nobody sees it any more.</summary>
    private const float Speed = 26, Away = 30;

    private float _risen;

    public static void Put(SceneBuilder s, SceneObject scenery, Vector3 at, float turn)
    {
        var lookout = s.Object("Lookout", scenery, at, new Vector3(0, turn, 0));
        lookout.Add<Lookout>();
        var swing = Drone.PutModel(s, lookout, default, Size).Add<Swaying>();
        swing.way = new Vector3(0.3f, 0.25f, 0);
        swing.period = 2.6f;
        swing.phase = at.X;
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        _risen += Speed * Time.Delta;
        Transform.Move(new Vector3(0, Speed * Time.Delta, 0), own: false);
        if (_risen > Away)
            Object.SetActive(false);
    }
}
