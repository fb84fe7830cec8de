namespace GameContent;

/// <summary>
/// Shows an astronaut one air bottle at a time, with the coins that lead to it. If the bottle is out of the frame, an arrow beside
/// him points to it. After the last bottle the arrow points to the target.
/// </summary>
internal sealed class BottleGuide : Component
{
    /// <summary>Distance from the astronaut to the arrow that points to the next air bottle, in metres.</summary>
    private const float ArrowDistance = 4.5f;

    /// <summary>The arrow is hidden if it would be nearer than this to the thing that it points to, in metres.</summary>
    private const float MinDistanceToGoal = 2.5f;

    private const float ArrowSize = 0.62f;

    /// <summary>
    /// Margin at each side of the frame, as a fraction of its size. Anything in the margin counts as not visible.
    /// </summary>
    private const float FrameMargin = 0.06f;

    private SceneObject _arrow = null!;
    private readonly List<AirBottle> _bottles = [];

    /// <summary>The air bottle that the astronaut should fly to next.</summary>
    public AirBottle? Next { get; private set; }

    public static BottleGuide Put(SceneBuilder s, SceneObject parent)
    {
        var line = parent.Add<BottleGuide>();
        line._arrow = s.Put("Arrow", MoonThings.Arrow, MoonThings.EarthLight, parent, default, default, ArrowSize).WithoutShadow();
        line._arrow.SetActive(false);
        return line;
    }

    /// <param name="leg">The parent of the bottle and of the coins that lead to it.</param>
    public void Add(SceneObject leg, AirBottle bottle)
    {
        leg.SetActive(_bottles.Count == 0);
        _bottles.Add(bottle);
    }

    protected override void FrameStep()
    {
        var flier = RagdollController.Ins is { isAloft: true } one && !GameManager.win ? one : null;
        if (flier != null)
            Show(FindNext(flier.position.Z));
        if (Camera.Main is not { } camera)
            return;
        if (flier == null || SceneTarget.Ins.OrNone() is not { } target)
        {
            _arrow.SetActive(false);
            return;
        }
        // The astronaut rises while the finger is on the screen. The arrow should point up only if the finger has to stay there. Subtract
        // the height that he gains anyway before the player can react.
        var to = Next is { } next ? next.Transform.Position - Vector3.UnitY * Jets.StillToRise(flier) : Bullseye.MiddleOf(target);
        _arrow.SetActive(!IsInFrame(camera, to) && Lay(flier.position, to, camera.Transform.Position));
    }

    private AirBottle? FindNext(float from)
    {
        foreach (var bottle in _bottles)
            if (bottle.Enabled && bottle.Transform.Position.Z > from)
                return bottle;
        return null;
    }

    private void Show(AirBottle? next)
    {
        if (next == Next)
            return;
        Next = next;
        next?.Transform.Parent!.Object.SetActive(true);
        // Hide bottles that the astronaut has missed, because they are behind him now.
        foreach (var bottle in _bottles)
            if (bottle != next && bottle.Enabled)
                bottle.Transform.Parent!.Object.SetActive(false);
    }

    /// <summary>True if the camera shows the given place. The place then needs no arrow, which would only cover it.</summary>
    private static bool IsInFrame(Camera camera, Vector3 place) =>
        camera.WorldToViewport(place) is { X: > FrameMargin and < 1 - FrameMargin, Y: > FrameMargin and < 1 - FrameMargin, Z: > 0 };

    /// <returns>True if there is room for the arrow.</returns>
    private bool Lay(Vector3 from, Vector3 to, Vector3 camera)
    {
        var toGoal = to - from;
        if (ArrowDistance > toGoal.Length() - MinDistanceToGoal)
            return false;
        // The arrow lies flat in the frame, so it is never seen edge-on.
        var at = from + Maths.Normalise(toGoal) * ArrowDistance;
        var toCamera = Maths.Normalise(camera - at);
        var seen = toGoal - toCamera * Vector3.Dot(toGoal, toCamera);
        _arrow.Transform.Position = at;
        _arrow.Transform.Rotation = Maths.LookRotation(seen, Vector3.Cross(seen, toCamera));
        return true;
    }
}
