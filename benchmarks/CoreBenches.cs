namespace Bench;

internal static class CoreBenches
{
    /// <summary>Measures one frame with N objects, each turned by a component.</summary>
    public static Measurement Spin(int n)
    {
        using var run = new GameRun();
        run.Load(s =>
        {
            for (var i = 0; i < n; i++)
                s.Object("Spinner").Add<Spinner>();
        });
        run.Step(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        run.Step(100);
        var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / 100;
        return Benches.Measure(600, () => run.Step()) with { More = $"bytes_per_frame={allocated}" };
    }

    /// <summary>Measures creating and destroying copies of a template with 8 objects.</summary>
    public static Measurement Spawn(int n)
    {
        using var run = new GameRun(new RunOptions { Content = [c => c.Template("Eight", BuildEight)] });
        run.Load(static _ => { });
        var template = ContentStore.Load<SceneObject>("Eight")!;
        var made = new SceneObject[n];
        return Benches.Measure(40, () =>
        {
            for (var i = 0; i < n; i++)
                made[i] = EngineObject.Copy(template);
            foreach (var one in made)
                EngineObject.Destroy(one);
            run.Step();
        });
    }

    private static void BuildEight(SceneBuilder s)
    {
        var root = s.Object("Eight");
        for (var i = 1; i < 8; i++)
            s.Object("Part", root).Add<Spinner>();
    }

    /// <summary>Measures reloading a scene, as happens after every attempt.</summary>
    public static Measurement Reload(int n)
    {
        using var run = new GameRun(new RunOptions { Content = [c => c.Scene("Many", s => BuildMany(s, n))] });
        run.Load("Many");
        return Benches.Measure(30, () =>
        {
            Scenes.Load("Many");
            run.Step();
        });
    }

    private static void BuildMany(SceneBuilder s, int n)
    {
        SceneObject? group = null;
        for (var i = 0; i < n; i++)
        {
            if (i % 20 == 0)
                group = s.Object("Group");
            s.Object("Thing", group, new Vector3(i, 0, 0)).Add<Spinner>();
        }
    }
}
