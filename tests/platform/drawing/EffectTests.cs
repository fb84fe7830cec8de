/*
 * Checks how many particles and trail points exist after a given number of frames. Tests load a
 * scene with one effect, set it up and step the run, with 60 frames to a second. Add gives
 * particle systems a silent start, so that the counts come from what a test switches on itself.
 */
namespace Platform.Tests.Drawing;

public sealed class EffectTests
{
    /// <summary>
    /// Turns off automatic playing and steady emission. A life of 0.5 seconds means that particles
    /// last about 30 frames.
    /// </summary>
    private static ParticleSystem Add(SceneBuilder s, string name = "System")
    {
        var system = s.Object(name).Add<ParticleSystem>();
        system.PlayOnActivation = false;
        system.Rate = 0;
        system.Look = new ParticleLook { Life = 0.5f };
        return system;
    }

    [Fact]
    public void Particle_system_stops_playing_with_its_last_particle()
    {
        using var run = new GameRun();
        ParticleSystem system = null!;
        run.Load(s => system = Add(s));
        system.Loop = false;
        system.Duration = 0.2f;
        system.Bursts = [new ParticleBurst(0, 5)];
        Assert.False(system.IsPlaying);
        system.Play();
        Assert.True(system.IsPlaying);
        run.Step(20);
        // Emission ended after 0.2 seconds, or 12 frames, but the five particles are still alive
        // and keep the system playing. After 32 frames they are gone.
        Assert.Equal((5, true), (system.Count, system.IsPlaying));
        run.Step(12);
        Assert.Equal((0, false), (system.Count, system.IsPlaying));
        // A stopped particle system still emits particles on request, and they live as long as usual.
        system.Emit(3);
        Assert.Equal((3, true), (system.Count, system.IsPlaying));
        run.Step(32);
        Assert.False(system.IsPlaying);
        // Playing the particle system again repeats its burst.
        system.Play();
        run.Step(2);
        Assert.Equal(5, system.Count);
        system.Stop(clear: true);
        Assert.False(system.IsPlaying);
        // Deactivating the object removes these particles. Activating it again doesn't start the
        // system, because PlayOnActivation is off.
        system.Emit(3);
        system.Object.SetActive(false);
        system.Object.SetActive(true);
        Assert.Equal((0, false), (system.Count, system.IsPlaying));
    }

    [Fact]
    public void Particle_bursts_repeat_in_cycles_and_in_every_loop()
    {
        using var run = new GameRun();
        ParticleSystem system = null!;
        run.Load(s => system = Add(s));
        // Long enough that no particle dies during the test, so the count is the total emitted.
        system.Look = new ParticleLook { Life = 100 };
        system.Duration = 1;
        system.Bursts = [new ParticleBurst(0, 2, 1, 0.25f)];
        // Three cycles 0.25 seconds apart give bursts at 0, 0.25 and 0.5 seconds, so each loop of
        // one second adds 3 * 2 = 6. The check comes after 59 frames, just before the next loop
        // begins.
        system.Bursts[0].Cycles = 3;
        system.Play();
        run.Step(59);
        Assert.Equal(6, system.Count);
        run.Step(60);
        Assert.Equal(12, system.Count);
        // Two more seconds pass without new particles, yet the system goes on playing.
        system.Emission = false;
        run.Step(120);
        Assert.Equal((12, true), (system.Count, system.IsPlaying));
    }

    [Fact]
    public void Teleported_emitter_leaves_no_streak()
    {
        using var run = new GameRun();
        ParticleSystem system = null!;
        run.Load(s => system = Add(s));
        system.RateOverDistance = 10;
        // A negative rate must count as no emission and must not reduce what distance adds.
        system.Rate = -5;
        system.Play();
        run.Step(2);
        system.Emission = false;
        run.Step();
        // The jump happens while emission is off. Counting its 100 units at 10 particles each
        // would give 1000 particles when emission returns.
        system.Transform.Position = new Vector3(100, 0, 0);
        system.Emission = true;
        run.Step(2);
        Assert.Equal(0, system.Count);
        system.Transform.Position = new Vector3(101, 0, 0);
        run.Step();
        // Moving one unit with emission on gives the usual 10.
        Assert.Equal(10, system.Count);
    }

    [Fact]
    public void Child_particle_systems_play_too_and_do_not_affect_the_game_s_random_numbers()
    {
        // Runs 30 frames with a fixed seed and returns the next random number. The results with
        // and without particles are equal only if the effects leave the game's sequence alone.
        float Draw(bool particles)
        {
            using var run = new GameRun(new RunOptions { Seed = 9 });
            if (particles)
                run.Load(static s =>
                {
                    var system = Add(s);
                    var below = s.Object("Below", system.Object).Add<ParticleSystem>();
                    below.PlayOnActivation = false;
                    system.Play();
                    below.Rate = 60;
                });
            foreach (var system in Search.All<ParticleSystem>())
                system.Play();
            run.Step(30);
            // Index 1 is the child, which follows its parent in scene order. A rate of 60 over
            // half a second gives about 30 particles.
            if (particles)
                Assert.Equal(30, Search.All<ParticleSystem>()[1].Count, 2f);
            return Chance.Value;
        }

        Assert.Equal(Draw(false), Draw(true));
    }

    [Fact]
    public void Paused_trail_is_cut_and_stays_in_place()
    {
        using var run = new GameRun();
        TrailRenderer trail = null!;
        run.Load(s => trail = s.Object("Trail").Add<TrailRenderer>());
        trail.Life = 0.5f;
        Move(10);
        // Moving on with emission off leaves a gap, so the trail continues as a second piece.
        trail.Emitting = false;
        Move(5);
        trail.Emitting = true;
        Move(5);
        Assert.Equal(2, trail.PieceCount);
        var first = trail[0];
        var count = trail.Count;
        // With keepWorld off the object jumps along with its new parent. The points already laid
        // down must keep their positions.
        trail.Transform.SetParent(new SceneObject("Other") { Transform = { Position = new(50, 0, 0) } }.Transform, keepWorld: false);
        Assert.Equal((first, count), (trail[0], trail.Count));
        trail.Emitting = false;
        // 32 frames are a little longer than the life of 0.5 seconds, so the last point has
        // expired.
        run.Step(32);
        Assert.Equal(0, trail.Count);

        void Move(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                // The position changes before the step, so each frame sees a movement of one unit.
                trail.Transform.Position += Vector3.UnitX;
                run.Step();
            }
        }
    }
}
