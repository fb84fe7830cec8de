namespace GameContent;

/// <summary>Is seen larger the farther off it is, up from its foot, as a painter would do it: a glance finds it.</summary>
internal sealed class LargeFromAfar : Component
{
    /// <summary>Metres from the eye within which things have their true size, unless they are very large.</summary>
    public const float Near = 120;

    /// <summary>See <see cref="Growth"/>.</summary>
    private const float Held = 0.5f;

    /// <summary>Metres from the eye within which this one has its true size.</summary>
    public float near = Near;

    /// <summary>
    /// Metres by which it is seen higher before a run begins, over what hides it from who waits. It comes down as he runs up to
    /// the edge.
    /// </summary>
    public float raised;

    /// <summary>For it stands what has this size and can be hit, as soon as that is near.</summary>
    public ClearView? real;

    /// <summary>In place of the pieces of a target, as long as nobody is near them.</summary>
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

    /// <summary>Times its true size.</summary>
    /// <param name="off">Metres from the eye.</param>
    /// <param name="near">Those within which it does not grow.</param>
    /// <param name="held">0: it shrinks with the distance as all things do; 1: it looks the same from everywhere.</param>
    public static float Growth(float off, float near, float held) => MathF.Pow(Math.Max(off / near, 1), held);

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
        var off = Vector3.Distance(camera.Transform.Position, Transform.Position);
        Transform.LocalScale = new Vector3(Growth(off, near, Held));
        if (off <= near && real.OrNone() is { } pieces)
            Object.SetActive(pieces.TakeOver());
    }
}
