/*
 * Tests how components are copied, how scene events call their targets and how messages find
 * methods by name. The copy test fills a Car with many kinds of fields, copies it and checks which
 * values arrive, which references are redirected into the copy and which fields start afresh.
 * Logger serves the other two tests by recording calls in their order.
 */
namespace Platform.Tests.Core;

public sealed class CopyTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    private sealed class Record
    {
        public int number;
        public Wheel? wheel;
    }

    /// <summary>
    /// A struct held in a list, to show that references inside value types are redirected too.
    /// </summary>
    private struct Slot
    {
        public int index;
        public Wheel? wheel;
    }

    private sealed class Wheel : Component
    {
        public int turned;

        public void Turned(int by) => turned += by;
    }

    private sealed class Car : Component
    {
        public Wheel? wheel;
        public Transform? road;
        public SceneEvent honk = new();
        public Record? first;
        public Record? second;
        public List<Slot> slots = [];
        public Wheel?[] wheels = [];
        public List<(string name, Wheel? wheel)> named = [];
        public HashSet<int> numbers = [1, 2];
        public Curve curve = new(new CurveKey(0, 1));
        public Action? listener;
        /// <summary>
        /// Left out of the copy although it is public: true in the source arrives as false.
        /// </summary>
        [RunState] public bool initialised;
        /// <summary>
        /// The attribute carries this private field over, so 5 arrives as 5. The next field lacks
        /// it and falls back from 9 to its initial 1.
        /// </summary>
        [Copied] private int _seed;
        private int _private = 1;
        public bool sawCreated;

        public int Seed { get => _seed; set => _seed = value; }
        public int Private { get => _private; set => _private = value; }

        /// <summary>
        /// True only if the references already point into the copy when OnCreated runs. The source
        /// itself has false here, because its wheel was still null when the car was added.
        /// </summary>
        protected override void OnCreated() => sawCreated = wheel != null && ReferenceEquals(wheel.Object.Parent, Object);
    }

    [Fact]
    public void Copied_references_point_into_the_copy_unless_they_lead_outside()
    {
        var road = new SceneObject("Road");
        // The car hangs below the road, so the road lies outside the copied objects and the copy
        // must refer to the same one.
        var root = new SceneObject("Car", road);
        root.Transform.LocalPosition = new Vector3(1, 2, 3);
        var car = root.Add<Car>();
        var wheel = new SceneObject("Wheel", root).Add<Wheel>();
        car.wheel = wheel;
        car.road = road.Transform;
        // Both fields share one record, and the copy must share one as well instead of getting
        // two.
        car.first = car.second = new Record { number = 7, wheel = wheel };
        car.slots.Add(new Slot { index = 2, wheel = wheel });
        car.wheels = [wheel, null];
        car.named.Add(("front", wheel));
        // The set isn't copied, so the copy has the 1 and 2 of its initialiser but not this 3.
        car.numbers.Add(3);
        car.initialised = true;
        car.Seed = 5;
        car.Private = 9;
        car.listener = () => { };
        // A bound call knows its target and can be redirected to the copied wheel. The listener
        // added below is a plain delegate and isn't carried over.
        car.honk.Bind(wheel, static (w, by) => w.Turned(by), 3);
        var heard = 0;
        car.honk.Add(() => heard++);

        var copy = EngineObject.Copy(car, road.Transform);

        Assert.NotSame(wheel, copy.wheel);
        Assert.Same(copy.Object, copy.wheel!.Object.Parent);
        Assert.Same(road.Transform, copy.road);
        Assert.Same(copy.first, copy.second);
        Assert.Equal((7, copy.wheel), (copy.first!.number, copy.first.wheel));
        Assert.Equal((2, copy.wheel), (copy.slots[0].index, copy.slots[0].wheel));
        Assert.Equal([copy.wheel, null], copy.wheels);
        Assert.Equal([("front", copy.wheel)], copy.named);
        Assert.Equal([1, 2], copy.numbers);
        Assert.NotSame(car.curve, copy.curve);
        Assert.Equal((false, 5, 1, true), (copy.initialised, copy.Seed, copy.Private, copy.sawCreated));
        Assert.Null(copy.listener);
        Assert.Equal(("Car(Clone)", new Vector3(1, 2, 3)), (copy.Name, copy.Transform.LocalPosition));
        copy.honk.Raise();
        Assert.Equal((0, 3, 0), (wheel.turned, copy.wheel.turned, heard));
    }

    [Fact]
    public void Scene_events_run_bound_calls_first_and_isolate_failures()
    {
        var log = new List<string>();
        var target = new SceneObject("Target").Add<Logger>();
        target.Log = log;
        var gone = new SceneObject("Gone").Add<Logger>();
        var happened = new SceneEvent<float>();
        happened.Add(value => log.Add("listener " + value));
        happened.Bind(gone, static t => t.Note("never"));
        happened.Bind(target, static _ => throw new InvalidOperationException("one fails"));
        happened.Bind(target, static (t, text) => t.Note(text), "fixed");
        happened.BindValue(target, static (t, value) => t.Note("value " + value));
        // A call bound to a destroyed target is skipped without an error; the one error counted
        // below comes from the call that throws.
        EngineObject.Destroy(gone);
        happened.Raise(2);
        // The listener was added first but runs last, after the bound calls in the order of their
        // binding.
        Assert.Equal(["fixed", "value 2", "listener 2"], log);
        Assert.Equal(1, _run.Errors);
        // This function captures the list, unlike the static ones above, and Bind refuses it.
        Assert.Throws<ArgumentException>(() => happened.Bind(target, t => log.Add(t.Name)));
    }

    private sealed class Logger : Component
    {
        public List<string> Log = [];

        public void Note(string text) => Log.Add(text);

        /// <summary>
        /// Private and without a direct caller, to show that a message reaches such methods too.
        /// </summary>
        private void Hidden(string text) => Log.Add("hidden " + text);
    }

    [Fact]
    public void Messages_call_methods_by_name()
    {
        var target = new SceneObject("Receiver").Add<Logger>();
        Messages.Send("Receiver", "Hidden", "x");
        // An unknown method or receiver is ignored and logs no error.
        Messages.Send("Receiver", "Unknown", "x");
        Messages.Send("Nobody", "Hidden", "x");
        Assert.Equal(["hidden x"], target.Log);
        Assert.Equal(0, _run.Errors);
    }
}
