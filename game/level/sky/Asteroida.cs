namespace Game;

/// <summary>A rock that tumbles through space.</summary>
public sealed class Asteroida : Component
{
    public float minTorque;
    public float maxTorque;

    /// <summary>Tumbles from the start of the level instead of the start of the run.</summary>
    public bool playOnStart;

    protected override void OnFirstFrame()
    {
        if (playOnStart)
            Spin();
        else if (GameManager.Instance is { } game)
            game.OnGameplayStart += Spin;
    }

    protected override void OnDestroyed()
    {
        if (!playOnStart && GameManager.Instance is { } game)
            game.OnGameplayStart -= Spin;
    }

    private void Spin() =>
        Get<Body>()?.AddTorque(new Vector3(Torque(), Torque(), Torque()), ForceMode.VelocityChange);

    private float Torque() => Chance.Range(minTorque, maxTorque);
}
