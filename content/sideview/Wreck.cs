namespace GameContent;

/// <summary>An arrow tells that a parked car is still to be hit; then it goes with a bang and a hop.</summary>
internal sealed class Wreck : Component
{
    private static readonly Vector2 Hop = new(1.5f, 4.5f);

    /// <summary>Metres above the wheels, before what was built around the car.</summary>
    private static readonly Vector3 Above = new(0, 2.5f, -2.2f);

    private const float Swing = 0.3f;
    private const float Pace = 5;

    public SceneObject arrow = null!;

    protected override void OnCreated() => Get<SceneCar2D>()!.OnCarDestroy += Burst;

    protected override void LateStep() =>
        arrow.Transform.Position = Transform.Position + Above + new Vector3(0, Swing * MathF.Sin(Pace * (float)Time.Now), 0);

    private void Burst()
    {
        arrow.SetActive(false);
        Enabled = false;
        Get<Body2D>()!.Velocity += Hop;
        ParticleController.Instance?.PlayParticles(Transform.Position + new Vector3(0, 1, -1.5f), ParticleController.Type.destroyParticles);
        SfxManager.Instance?.PlaySound(ClipType.hitmetal);
        SfxManager.Instance?.PlaySound(ClipType.glassBreak1);
        if (Search.All<SceneCar2D>().All(static car => car.IsDestroyed))
            Search.First<Jubilee>()?.Begin(Transform.Position);
    }
}
