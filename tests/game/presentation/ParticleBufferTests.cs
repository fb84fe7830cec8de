namespace Game.Tests.Presentation;

public sealed class ParticleBufferTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();
    private readonly ParticleBuffer _buffer;
    private readonly ParticleController _service;

    public ParticleBufferTests()
    {
        var model = new SceneObject("Spark");
        var sparks = model.Add<ParticleSystem>();
        sparks.PlayOnActivation = false;
        _buffer = new SceneObject("Sparks").Add<ParticleBuffer>();
        _buffer.firstParticle = model;
        _buffer.particlesBufforCount = 3;
        _service = new SceneObject("Particles").Add<ParticleController>();
        _service.particleBuffers = [_buffer, null, _buffer];
        _run.Step();
    }

    public void Dispose() => _run.Dispose();

    private List<ParticleSystem> Slots =>
        [_buffer.firstParticle!.Get<ParticleSystem>()!, .. _buffer.AllBelow<ParticleSystem>(inactive: true)];

    [Fact]
    public void Fourth_burst_reuses_the_first_of_three_slots()
    {
        for (var i = 1; i <= 4; i++)
            _service.ShowParticle(new Vector3(i, 0, 0), ParticleController.Type.sparkles, i);
        Assert.Equal([5, 2, 3], Slots.ConvertAll(slot => slot.Count));
        Assert.Equal([4f, 2, 3], Slots.ConvertAll(slot => slot.Transform.Position.X));
        _service.ShowParticle(default, ParticleController.Type.sparkles, Color.Red);
        Assert.Equal([Color.White, Color.Red, Color.White], Slots.ConvertAll(slot => slot.StartColor));
    }

    [Fact]
    public void Minimum_interval_is_shared_by_all_particle_types()
    {
        _service.ShowParticle(default, ParticleController.Type.finishParticle, 1, 0.5f);
        _service.ShowParticle(default, ParticleController.Type.sparkles, 1, 0.5f);
        _run.Step(29);
        _service.ShowParticle(default, ParticleController.Type.destroyParticles, 1, 0.5f);
        Assert.Equal(1, Slots.Sum(slot => slot.Count));
        _run.Step(1);
        _service.ShowParticle(default, ParticleController.Type.destroyParticles, 1, 0.5f);
        Assert.Equal(2, Slots.Sum(slot => slot.Count));
        _service.StopParticles(ParticleController.Type.sparkles, true);
        Assert.DoesNotContain(Slots, slot => slot.Object.ActiveSelf);
    }
}
