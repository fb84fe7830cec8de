namespace GameContent;

/// <summary>
/// Draws a thing larger the farther away the camera is, so that players find it at a glance. Its lower end stays in place.
/// </summary>
internal sealed class LargeFromAfar : Component
{
    /// <summary>Distance from the camera within which most things have their true size, in metres.</summary>
    public const float Near = 120;

    /// <summary>
    /// How much distant things are enlarged. With 0 they keep their true size, with 1 they look equally large from every distance.
    /// </summary>
    private const float ShrinkingUndone = 0.5f;

    /// <summary>Distance from the camera within which this thing has its true size, in metres.</summary>
    public float near = Near;

    /// <summary>
    /// How much higher the thing is drawn before a run, in metres, so that nothing in front of the start hides it. It moves down to its
    /// real place while the vehicle rolls to the edge of the ramp.
    /// </summary>
    public float raised;

    /// <summary>
    /// The real pieces, which have their true size and can be hit. They replace this thing when the camera comes near.
    /// </summary>
    public ClearView? real;

    /// <summary>Adds an enlarged copy of a target's pieces, which is shown instead of them from a distance.</summary>
    public static void PutFor(SceneBuilder s, SceneObject target, SceneObject pieces, float near, float raised)
    {
        var foot = new Vector3(0, Bullseye.Foot, 0);
        var afar = s.Object("Afar", target, foot);
        foreach (var piece in pieces.Transform.Children)
            if (piece.Get<MeshRenderer>()?.Mesh is { } mesh)
                s.Put(
                        piece.Object.Name,
                        mesh,
                        Paints.Banner,
                        afar,
                        pieces.Transform.LocalPosition + piece.LocalPosition - foot,
                        piece.LocalEuler
                    )
                    .WithoutShadow();
        var large = afar.Add<LargeFromAfar>();
        large.near = near;
        large.raised = raised;
        (large.real = pieces.Get<ClearView>()!).isReplaced = true;
    }

    /// <summary>Factor by which a thing is drawn larger than its true size.</summary>
    /// <param name="distance">Distance from the camera, in metres.</param>
    /// <param name="near">Distance within which the thing keeps its true size, in metres.</param>
    /// <param name="shrinkingUndone">How much distant things are enlarged. With 0 they keep their true size, with 1 they look equally large
    /// from every distance.</param>
    public static float Growth(float distance, float near, float shrinkingUndone) =>
        MathF.Pow(Math.Max(distance / near, 1), shrinkingUndone);

    private Vector3 _place;

    protected override void OnFirstFrame() => _place = Transform.LocalPosition;

    protected override void LateStep()
    {
        if (raised != 0 && StartingPlayerLocation.Instance.OrNone() is { } start)
            Transform.LocalPosition =
                _place
                + new Vector3(
                    0,
                    raised
                        * Maths.Clamp01(
                            (RagdollController.Ins.OrNone()?.position.Z ?? start.Transform.Position.Z) / start.Transform.Position.Z
                        ),
                    0
                );
        if (Camera.Main is not { } camera)
            return;
        var distance = Vector3.Distance(camera.Transform.Position, Transform.Position);
        Transform.LocalScale = new Vector3(Growth(distance, near, ShrinkingUndone));
        if (distance <= near && real.OrNone() is { } pieces)
            Object.SetActive(pieces.TakeOver());
    }
}
