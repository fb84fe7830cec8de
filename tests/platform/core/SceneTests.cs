/*
 * Checks loading, unloading and building scenes, and the lifetime of the assets that scenes share.
 * Register supplies the scenes, a template and an asset to the run that the constructor creates.
 * Components and asset factories write to the static list Seen, and the tests compare its order
 * after stepping. Requested loads are carried out by the next Step, so tests look at the state
 * both before and after it. Several checks rely on a destroyed engine object comparing equal to
 * null while the variable still holds it.
 */
namespace Platform.Tests.Core;

public sealed class SceneTests : IDisposable
{
    /// <summary>
    /// Static because the static registration code and the nested components write to it without
    /// access to the test instance. It outlives an instance, so the constructor clears it before
    /// the run can add entries.
    /// </summary>
    private static readonly List<string> Seen = [];
    private readonly GameRun _run;

    public SceneTests()
    {
        Seen.Clear();
        _run = new GameRun(new RunOptions { Content = [Register] });
    }

    public void Dispose() => _run.Dispose();

    private static void Register(ContentRegistry c)
    {
        // Main holds an object with behaviour and a plain one, Kept, which tests use as a marker
        // and as a parent that stays loaded.
        c.Scene("Main", static s =>
        {
            s.Object("Game").Add<Asker>();
            s.Object("Kept");
        });
        c.Scene("Level", static s => s.Object("Ground").Add<Ground>());
        c.Scene("Next", static s =>
        {
            for (var i = 0; i < 3; i++)
            {
                s.Object("Part").Add<Ground>();
                // The lambda reads i when it runs, not when it is created. The piece number
                // matches the key as long as the factory runs before the loop moves on.
                s.Shared($"piece {i}", () => Make(i));
            }
        });
        c.Scene("Empty", static _ => { });
        c.Scene("Broken", static _ => throw new InvalidOperationException("no"));
        c.Template("Crate", static s => s.Object("Crate").Add<Ground>());
        c.Asset("Settings", static () => DataAsset.Create<Settings>());
    }

    private static object Make(int piece)
    {
        // Draws a random number on purpose, so that building an asset would disturb the game's
        // sequence if the two shared it.
        Seen.Add($"piece {piece}, {Chance.Range(0, 1000)}");
        // Takes longer than scenes may be built in advance per frame, so that the build must pause.
        Thread.Sleep(5);
        // Offers a point at which a build in advance can be interrupted and continued later.
        Rehearsal.Pause();
        return new object();
    }

    private sealed class Settings : DataAsset
    {
        public int value = 3;
    }

    private sealed class Asker : Component
    {
        protected override void OnCreated()
        {
            Seen.Add("main created");
            // Main brings in Level by itself, so loading Main also yields a Ground object. The
            // routine looks at Level a frame later, when it has its one root object.
            Scenes.LoadAdding("Level");
            StartRoutine(Check());
        }

        private static IEnumerator Check()
        {
            yield return null;
            Seen.Add("roots " + Scenes.Find("Level").RootCount);
        }

        protected override void OnDestroyed() => Seen.Add("main destroyed");
    }

    private sealed class Ground : Component
    {
        protected override void OnCreated() => Seen.Add("ground created");
        protected override void OnDisabled() => Seen.Add("ground disabled");
        protected override void OnDestroyed() => Seen.Add("ground destroyed");
    }

    [Fact]
    public void Reload_destroys_all_old_objects_before_creating_new_ones()
    {
        _run.Load("Main");
        _run.Step();
        Assert.Equal(["main created", "ground created", "roots 1"], Seen);
        Seen.Clear();
        var old = Search.Named("Kept");
        Scenes.Load("Main");
        // Load merely requests the change. The old object is alive until the next step, which
        // destroys and creates in one go.
        Assert.True(old != null);
        var loadTime = Time.SinceLoad;
        _run.Step();
        Assert.True(old == null && Search.Named("Kept") != null);
        // Destruction is complete before creation begins, and Level is loaded within the same
        // step. "roots 1" is missing because the new routine has just reached its first yield.
        Assert.Equal(["ground disabled", "main destroyed", "ground destroyed", "main created", "ground created"], Seen);
        Assert.True(loadTime > 0 && Time.SinceLoad == 0);
        Scenes.LoadAdding("Level");
        _run.Step(2);
        Assert.True(Time.SinceLoad > 0);
    }

    [Fact]
    public void Changing_a_level_scene_keeps_objects_that_were_moved_out_of_it()
    {
        _run.Load("Main");
        _run.Step();
        Seen.Clear();
        // The vehicle starts as a child of Ground and so belongs to Level. Without the handler
        // below it would be destroyed with that scene.
        var vehicle = new SceneObject("Vehicle", Search.Named("Ground"));
        vehicle.Add<Ground>();
        // Unloading is raised before the objects are destroyed, which is the last chance to move
        // something to another scene.
        Scenes.Unloading += _ => vehicle.Transform.SetParent(Search.Named("Kept")!.Transform);
        Scenes.Unload("Level");
        Scenes.LoadAdding("Level");
        _run.Step();
        // The first entry comes from adding the component to the vehicle. The single "disabled"
        // and "destroyed" belong to the old Ground, and the last entry to the new one.
        Assert.Equal(["ground created", "ground disabled", "ground destroyed", "ground created"], Seen);
        Assert.Single(Search.All<Ground>(), part => part.Object.Name == "Ground");
        Assert.True(vehicle != null && vehicle.Active);
    }

    [Fact]
    public void Shared_assets_of_the_next_scene_are_built_between_frames_without_side_effects()
    {
        _run.Load("Main");
        _run.Step();
        Seen.Clear();
        Rehearsal.Add("Next", static () => { });
        // Several calls may pass before the first piece is built. Its delay and the pause then end
        // the call, so exactly one entry is expected.
        for (var i = 0; i < 10 && Seen.Count == 0; i++)
            Rehearsal.GoOn();
        Assert.Single(Seen);
        // The piece built in advance must be handed out here, not a new object from this factory.
        // The same request further down proves that it is still kept.
        var used = ContentStore.Shared("piece 0", static () => new object());
        Assert.True(new SceneObject("Live").Active);
        // Loading another scene doesn't wait for the remaining assets. They can be requested again later.
        Scenes.LoadAdding("Empty");
        _run.Step();
        Assert.Single(Seen);
        Rehearsal.Add("Next", static () => { });
        for (var i = 0; i < 10; i++)
            Rehearsal.GoOn();
        // Three entries in total mean that the second round built pieces 1 and 2 and reused piece
        // 0.
        Assert.Equal(3, Seen.Count);
        // The rehearsal ran the scene's code too, but its Part objects must not show up in the
        // live game.
        Assert.Null(Search.Named("Part"));
        Assert.Same(used, ContentStore.Shared("piece 0", static () => new object()));
        // Takes the number that follows seed 5, then seeds again. If loading Next drew from the
        // game's random numbers, the final draw would differ.
        Chance.Seed(5);
        var next = Chance.Range(0, 1000);
        Chance.Seed(5);
        Scenes.LoadAdding("Next");
        _run.Step();
        // After the three pieces come three created components and nothing else, so no piece was
        // built a second time.
        Assert.Equal(["ground created", "ground created", "ground created"], Seen.Skip(3));
        Assert.Equal(next, Chance.Range(0, 1000));
    }

    [Fact]
    public void Unused_meshes_are_released_from_memory()
    {
        _run.Load("Main");
        var shown = ContentStore.Shared("shown", Wood);
        var left = Leave();
        for (var i = 0; i < 5; i++)
        {
            Scenes.Load("Empty");
            _run.Step();
            GC.Collect();
            // The mesh outlives three scene changes without use and is gone after the fourth. The
            // forced collection is needed because a weak reference reports the object as alive
            // until the collector has run.
            Assert.Equal(i < 3, left.IsAlive);
        }
        // A mesh that is still referenced keeps its identity: the store returns the same instance.
        Assert.Same(shown, ContentStore.Shared("shown", Wood));

        static Mesh Wood() => new("wood");
        // Creates the mesh in a method of its own, so that no local variable of the test keeps it
        // alive.
        static WeakReference Leave() => new(ContentStore.Shared("left", Wood));
    }

    [Fact]
    public void Persistent_marks_work_on_root_objects_only()
    {
        _run.Load("Main");
        var root = new SceneObject("Root");
        var child = new SceneObject("Child", root);
        // Has a parent, so its mark has no effect and it goes down with Kept. Root takes its
        // unmarked child along.
        var marked = new SceneObject("Marked", Search.Named("Kept"));
        root.KeepAcrossScenes();
        marked.KeepAcrossScenes();
        Scenes.Load("Main");
        _run.Step();
        Assert.True(root != null && child != null && marked == null);
        Assert.Equal("Child", Search.Named("Child")?.Name);
    }

    [Fact]
    public void Missing_assets_are_null_and_failed_loads_leave_the_game_running()
    {
        _run.Load("Main");
        Assert.Null(ContentStore.Load<SceneObject>("Nowhere"));
        // Crate exists, but as a template and not as Settings. A wrong type gives null just like
        // an unknown name, and neither counts as an error.
        Assert.Null(ContentStore.Load<Settings>("Crate"));
        Assert.Equal(0, _run.Errors);
        var load = Scenes.LoadAdding("Broken");
        Scenes.LoadAdding("Unknown");
        _run.Step();
        Assert.True(load.Done && load.Scene is null);
        // One error comes from the builder that throws and one from the name that isn't
        // registered. A failed load still counts as done, with no scene, so that waiting code
        // isn't stuck.
        Assert.Equal(2, _run.Errors);
        Assert.NotNull(Search.Named("Kept"));
    }

    [Fact]
    public void Later_assembly_may_replace_content_but_no_assembly_registers_twice()
    {
        // Ends the run from the constructor before others are started. The runner calls Dispose
        // again after the test, so GameRun must accept a second call.
        _run.Dispose();
        using (
            new GameRun(
                new RunOptions
                {
                    Content = [Register, static c => c.Asset("Settings", static () => DataAsset.Create<Settings>(static a => a.value = 4))],
                }
            )
        )
            Assert.Equal(4, ContentStore.Load<Settings>("Settings")!.value);
        // Here the same names are registered twice within one entry, which makes the constructor
        // throw.
        Assert.Throws<InvalidOperationException>(static () =>
            new GameRun(
                new RunOptions
                {
                    Content =
                    [
                        static c =>
                        {
                            Register(c);
                            Register(c);
                        },
                    ],
                }
            )
        );
    }

    [Fact]
    public void Assets_are_shared_until_destroyed_and_templates_never_run()
    {
        _run.Load("Main");
        var settings = ContentStore.Load<Settings>("Settings");
        Assert.Same(settings, ContentStore.Load<Settings>("Settings"));
        EngineObject.Destroy(settings);
        Assert.True(settings == null);
        // The store doesn't hand out a destroyed asset but creates a new one on the next request.
        Assert.NotSame(settings, ContentStore.Load<Settings>("Settings"));
        Seen.Clear();
        // A template is a real object outside any scene: searches don't find it and its components
        // get no lifecycle calls. Copying it makes a live object, whose OnCreated runs at once
        // without a step.
        var crate = ContentStore.Load<SceneObject>("Crate")!;
        _run.Step(2);
        Assert.DoesNotContain("ground created", Seen);
        Assert.Null(Search.Named("Crate"));
        Seen.Clear();
        Assert.Equal("Crate(Clone)", EngineObject.Copy(crate).Name);
        Assert.Equal(["ground created"], Seen);
    }

    [Fact]
    public void Stable_numbers_are_unique_and_equal_in_every_load()
    {
        _run.Load("Main");
        _run.Step();
        // Includes inactive objects and follows scene order, so the arrays of two loads can be
        // compared position by position.
        long[] Numbers() => [.. Search.All<Transform>(true).Select(static t => t.Object.StableNumber)];
        var first = Numbers();
        Scenes.Load("Main");
        _run.Step();
        Assert.Equal(first, Numbers());
        Assert.Equal(first.Length, first.Distinct().Count());
    }
}
