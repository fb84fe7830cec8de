namespace GameContent;

/// <summary>
/// A small drone that watches the waiting hero and shows players who their opponent is. It flies away when the run starts, so that players
/// don't try to tap it.
/// </summary>
internal sealed class Lookout : Component
{
    private const float Size = 0.42f;

    /// <summary>Speed at which the drone flies away upward, in metres per second.</summary>
    private const float EscapeSpeed = 26;

    /// <summary>Height above which the drone is out of sight, in metres.</summary>
    private const float EscapeHeight = 30;

    private float _risen;

    public static void Put(SceneBuilder s, SceneObject scenery, Vector3 at, float turn)
    {
        var lookout = s.Object("Lookout", scenery, at, new Vector3(0, turn, 0));
        lookout.Add<Lookout>();
        var swing = Drone.PutModel(s, lookout, default, Size).Add<Swaying>();
        swing.reach = new Vector3(0.3f, 0.25f, 0);
        swing.period = 2.6f;
        swing.phase = at.X;
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        _risen += EscapeSpeed * Time.Delta;
        Transform.Move(new Vector3(0, EscapeSpeed * Time.Delta, 0), own: false);
        if (_risen > EscapeHeight)
            Object.SetActive(false);
    }
}
