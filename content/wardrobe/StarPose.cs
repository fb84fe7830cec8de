namespace GameContent;

/// <summary>Thrown out of the car, the driver makes himself a star while the finger is down.</summary>
internal static class StarPose
{
    public static void AddTo(SceneBuilder s, CharacterContaigner character)
    {
        var hips = character.ragdollMainRigid!;
        var star = character.ragdollObject!.Add<RagdollRotationHandler>();
        star.pelvis = hips;
        foreach (var body in character.ragdollObject.AllBelow<Body>(inactive: true))
        {
            var limb = Array.FindIndex(DriverBody.Limbs, limb => limb.Name == body.Object.Name);
            star.ragdollParts.Add(new()
            {
                mass = body.Mass,
                tran = body.Transform,
                rigid = body,
                joint = body.Get<CharacterJoint>(),
                transStar = new() { localPosition = DriverBody.Limbs[limb].Joint, localRotation = Maths.FromEuler(DriverPose.Star[limb]) },
            });
        }
        // Stands for all limbs, which are not solid meanwhile.
        var whole = s.Object("Star" + XRay.NoLimb, hips.Object);
        whole.Layer = hips.Object.Layer;
        whole.Add<BoxCollider>().Size = new Vector3(1.3f, 1.5f, 0.26f);
        star.starCollider = whole;
    }
}
