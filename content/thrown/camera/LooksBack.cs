namespace GameContent;

/// <summary>
/// Who waits to be thrown is seen to have turned round, to what will strike him and to the player. What he touches things with looks
/// to the target, as ever: the blow meets his back.
/// </summary>
internal sealed class LooksBack : Component
{
    /// <summary>Degrees.</summary>
    public const float Turn = 200;

    /// <summary>He cowers, but looks up.</summary>
    private static readonly Quaternion Up = Maths.FromEuler(-28, 0, 0);

    /// <summary>The one who moves, and what is seen of him, in the order of the bones.</summary>
    public Transform[] moved = [];
    public Transform[] seen = [];

    public static void AddTo(SceneBuilder s, RagdollController character)
    {
        var skin = character.anim!.Below<SkinnedMeshRenderer>(inactive: true)!;
        var looks = s.Object("Seen" + XRay.NoLimb, character.anim!.Object, default, new Vector3(0, Turn, 0));
        looks.Layer = character.anim.Object.Layer;
        var back = looks.Add<LooksBack>();
        back.moved = skin.Joints!;
        back.seen = DriverBody.Bones(s, looks);
        skin.Joints = back.seen;
        if (back.moved[DriverBody.Head].Object.Below<MeshRenderer>(inactive: true) is { } hat)
            hat.Transform.Parent!.SetParent(back.seen[DriverBody.Head], false);
    }

    protected override void LateStep()
    {
        for (var i = 0; i < seen.Length; i++)
            (seen[i].LocalPosition, seen[i].LocalRotation) = (moved[i].LocalPosition, moved[i].LocalRotation);
        if (GameManager.inGameplay)
            seen[DriverBody.Head].LocalRotation *= Up;
    }
}
