namespace GameContent;

/// <summary>Lets a thrown character spread his limbs like a star while the player's finger is on the screen.</summary>
internal static class StarPose
{
    public static void AddTo(SceneBuilder s, CharacterContaigner character) =>
        AddTo(s, character.ragdollObject!, character.ragdollMainRigid!);

    /// <param name="front">Physics material of the character's front while his limbs are spread.</param>
    /// <param name="thick">
    /// Thickness of the character from his front to his back, in metres. The thicker he is, the higher he lies on things.
    /// </param>
    public static void AddTo(SceneBuilder s, SceneObject ragdoll, Body hips, PhysicsMaterial? front = null, float thick = 0.26f)
    {
        var star = ragdoll.Add<RagdollRotationHandler>();
        star.pelvis = hips;
        foreach (var body in ragdoll.AllBelow<Body>(inactive: true))
        {
            var limb = DriverBody.IndexOf(body);
            if (limb < 0)
                continue;
            star.ragdollParts.Add(new()
            {
                mass = body.Mass,
                tran = body.Transform,
                rigid = body,
                joint = body.Get<CharacterJoint>(),
                transStar = new() { localPosition = DriverBody.Limbs[limb].Joint, localRotation = Maths.FromEuler(DriverPose.Star[limb]) },
            });
        }
        // Add one box that collides in place of all limbs. The limbs themselves don't collide in this pose.
        var whole = s.Object("Star" + XRay.NoLimb, hips.Object);
        whole.Layer = hips.Object.Layer;
        var box = whole.Add<BoxCollider>();
        box.Size = new Vector3(1.3f, 1.5f, thick);
        box.Material = front;
        star.starCollider = whole;
    }
}
