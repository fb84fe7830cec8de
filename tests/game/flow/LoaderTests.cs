/*
 * Runs the template and scene loaders frame by frame and checks when their callbacks fire. Each
 * test starts a small game, requests a load, then steps frames by hand, so the exact frame of a
 * report counts. Callbacks write to a list or a counter, which shows both missing and repeated
 * reports.
 */
namespace Game.Tests.Flow;

public class LoaderTests
{
    [Fact]
    public void Loaded_template_is_reported_one_frame_later()
    {
        using var run = new FlowRun(content: static c => c.Template("Cars/Truck", static s => s.Object("Truck"))).Start();
        var loader = FlowRun.Game.Object.Add<TemplateLoader>();
        var told = new List<string>();
        loader.templatePath = "Cars/Truck";
        loader.Load(made => told.Add(made.Name), null);
        // This request comes while the first is still running. Its callback must not be called, so
        // "second" stays out of the list checked below.
        loader.Load(_ => told.Add("second"), null);
        run.Run.Step();
        Assert.Equal((true, false), (loader.IsLoaded, loader.LoadedObject == null));
        Assert.Empty(told);
        run.Run.Step(3);
        Assert.Equal(["Truck(Clone)"], told);
        loader.Unload();
        Assert.True(loader.LoadedObject == null && loader.LoadingProgress == 0);
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("Cars/Nothing", 2)]
    public void Missing_template_fails_once_and_leaves_the_loader_idle(string path, int frames)
    {
        using var run = new FlowRun().Start();
        var loader = FlowRun.Game.Object.Add<TemplateLoader>();
        loader.templatePath = path;
        var failed = 0;
        loader.Load(null, () => failed++);
        // With an empty path no frame is stepped, so the failure must come from within Load
        // itself. An unknown path gets two frames.
        run.Run.Step(frames);
        Assert.Equal(1, failed);
        run.Run.Step(3);
        Assert.Equal((1, false, false), (failed, loader.IsLoaded, loader.IsLoading));
    }

    [Fact]
    public void Two_scenes_requested_in_one_frame_report_the_second_twice()
    {
        using var run = new FlowRun().Start();
        var told = new List<string>();
        FlowRun.Game.InvokeAfter(() =>
        {
            SceneLoader.Instance.LoadScene("LevelA", _ => told.Add("first"), null, additive: true);
            SceneLoader.Instance.LoadScene("LevelB", _ => told.Add("second"), null, additive: true);
        }, 0.01f);
        run.Run.Step(4);
        // The later request's callback takes the place of the earlier one, and both finished loads
        // then report to it.
        Assert.Equal(["second", "second"], told);
    }
}
