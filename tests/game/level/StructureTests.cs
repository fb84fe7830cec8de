using Game.Tests.Flow;
using Game.Tests.Vehicles;

namespace Game.Tests.Level;

public class StructureTests
{
    private const int Storeys = 4;

    [Fact]
    public void Each_part_of_a_structure_takes_a_tenth_of_a_fast_vehicle_s_speed()
    {
        ShutterPart[] parts = null!;
        using var run = Start(s => parts = AddTower(s, connected: false));
        var body = NewCarCounterManager.Instance!.CarScript!.rigid;
        var speeds = new List<float>();
        foreach (var part in parts[..2])
        {
            body.Velocity = speeds.Count == 0 ? new Vector3(0, 0, 30) : body.Velocity;
            part.ActivateShutterPart(false, true);
            speeds.Add(body.Velocity.Z);
            Assert.False(part.Object.Active);
        }
        Assert.Equal([27, 24.3f], speeds);
        body.Velocity = new Vector3(0, 0, 10);
        parts[2].ActivateShutterPart(false, true);
        Assert.Equal((true, 10), (parts[2].Object.Active, body.Velocity.Z));
        body.Velocity = new Vector3(0, 0, 30);
        parts[3].ActivateShutterPart(false, true);
        Assert.Equal((true, 30), (parts[3].Object.Active, body.Velocity.Z));
    }

    // A building of two columns. The two parts of a storey support each other, whatever their order in the list.
    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, false, 0)]
    [InlineData(true, true, 2 * Storeys - 2)]
    public void Unsupported_parts_of_a_structure_fall_and_stay_away(bool breakLeft, bool breakRight, int falls)
    {
        ShutterPart[] parts = null!;
        using var run = Start(s => parts = AddTower(s, connected: true));
        run.Run.Step(90);
        Assert.All(parts, static part => Assert.False(part.IsActivated()));
        if (breakLeft)
            parts[0].ActivateShutterPart(false, true);
        if (breakRight)
            parts[1].ActivateShutterPart(false, true);
        ShutterPartsConfig.Instance!.DetectUnsupportedParts(false);
        Assert.Equal(falls, parts[2..].Count(static part => part.IsActivated()));
        var gone = parts.Count(static part => part.IsActivated());
        Assert.Equal(1 - (float)gone / parts.Length, ShutterPartsConfig.Instance.GetCompletionFactor());
        Assert.Equal(gone, parts.Count(static part => HitMemory.WasHit(HitMemory.HashOf(part.GetParentsNameString()))));
    }

    private static FlowRun Start(Action<SceneBuilder> build)
    {
        var run = new FlowRun(
            main: s =>
            {
                s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "Plain" }];
                s.Object("Parameters").Add<CarParameterManager>();
                build(s);
            },
            content: static c => c.Template("Cars/Plain", static s => VehicleRun.Build(s))).Start();
        Assert.True(run.Run.StepUntil(static () => NewCarCounterManager.Instance!.IsCarLoaded, 5));
        return run;
    }

    /// <summary>Builds a tower with a left and a right part in each storey, listed from the ground up.</summary>
    private static ShutterPart[] AddTower(SceneBuilder s, bool connected)
    {
        var tower = s.Object("Tower", at: new Vector3(50, 0.5f, 0));
        var parts = new ShutterPart[Storeys * 2];
        for (var i = 0; i < parts.Length; i++)
        {
            var part = s.Object("Part" + i, tower, new Vector3(i % 2 * 1.1f, i / 2 * 1.1f, 0));
            part.Add<BoxCollider>();
            part.Add<Body>().Kinematic = true;
            parts[i] = part.Add<ShutterPart>();
            parts[i].isGrounded = i < 2 || !connected;
        }
        for (var i = 0; connected && i < parts.Length; i++)
        {
            // Two neighbouring parts list each other as supports. A search for supports must not go in circles.
            parts[i].connectedShutterParts.Add(new() { shutterPart = parts[i ^ 1] });
            if (i >= 2)
                parts[i].connectedShutterParts.Add(new() { shutterPart = parts[i - 2] });
        }
        var config = tower.Add<ShutterPartsConfig>();
        config.sceneShutterParts = [.. parts.Reverse()];
        return parts;
    }
}
