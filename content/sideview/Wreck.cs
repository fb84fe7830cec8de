namespace GameContent;

/// <summary>A parked car goes with a bang and a hop.</summary>
internal sealed class Wreck : Component
{
    private static readonly Vector2 Hop = new(1.5f, 4.5f);

    protected override void OnCreated() => Get<SceneCar2D>()!.OnCarDestroy += Burst;

    private void Burst()
    {
        Get<Body2D>()!.Velocity += Hop;
        ParticleController.Instance?.PlayParticles(Transform.Position + new Vector3(0, 1, -1.5f), ParticleController.Type.destroyParticles);
        SfxManager.Instance?.PlaySound(ClipType.hitmetal);
        SfxManager.Instance?.PlaySound(ClipType.glassBreak1);
        if (Search.All<SceneCar2D>().All(static car => car.IsDestroyed))
            Search.First<Jubilee>()?.Begin(Transform.Position);
    }
}
