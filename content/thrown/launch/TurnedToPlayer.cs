namespace GameContent;

/// <summary>
/// Shows a waiting character turned around, toward the player and the object that will hit him. His physical body still faces the
/// target, so the hit meets his back.
/// </summary>
internal sealed class TurnedToPlayer : Component
{
    /// <summary>Angle by which the visible character is turned, in degrees.</summary>
    public const float Angle = 200;

    /// <summary>Rotation of the head. The character cowers, but looks up.</summary>
    private static readonly Quaternion HeadTurn = Maths.FromEuler(-28, 0, 0);

    /// <summary>The animated bones. <see cref="shownBones"/> holds the bones of the visible figure in the same order.</summary>
    public Transform[] bones = [];
    public Transform[] shownBones = [];

    public static void AddTo(SceneBuilder s, RagdollController character)
    {
        var skin = character.anim!.Below<SkinnedMeshRenderer>(inactive: true)!;
        var figure = s.Object("Seen" + XRay.NoLimb, character.anim!.Object, default, new Vector3(0, Angle, 0));
        figure.Layer = character.anim.Object.Layer;
        var turned = figure.Add<TurnedToPlayer>();
        turned.bones = skin.Joints!;
        turned.shownBones = DriverBody.Bones(s, figure);
        skin.Joints = turned.shownBones;
        if (turned.bones[DriverBody.Head].Object.Below<MeshRenderer>(inactive: true) is { } hat)
            hat.Transform.Parent!.SetParent(turned.shownBones[DriverBody.Head], false);
    }

    protected override void LateStep()
    {
        for (var i = 0; i < shownBones.Length; i++)
            (shownBones[i].LocalPosition, shownBones[i].LocalRotation) = (bones[i].LocalPosition, bones[i].LocalRotation);
        if (GameManager.inGameplay)
            shownBones[DriverBody.Head].LocalRotation *= HeadTurn;
    }
}
