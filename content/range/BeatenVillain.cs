namespace GameContent;

/// <summary>A villain who is hit flies to a place beside who has hit him, as the player sees them.</summary>
internal abstract class BeatenVillain : Component
{
    /// <summary>Seconds until he is there.</summary>
    private const float Flies = 0.2f;

    /// <summary>Of what he was built with: how large he is then.</summary>
    public float size;

    private Vector3 _from;
    private float _since;

    protected override void OnFirstFrame() => _from = Transform.Position;

    protected override void LateStep()
    {
        if (!GameManager.win || Search.First<FallenWinner>() is not { } winner || Camera.Main is not { } eye)
            return;
        _since = Math.Min(_since + Time.RealDelta, Flies);
        var part = MathF.Sqrt(_since / Flies);
        Transform.Position = Maths.Lerp(_from, Beside(winner.Feet, eye.Transform.Position, _from), part);
        Transform.LocalScale = new Vector3(Maths.Lerp(1, size, part));
    }

    /// <param name="from">Where he stood.</param>
    protected abstract Vector3 Beside(Vector3 winner, Vector3 eye, Vector3 from);
}
