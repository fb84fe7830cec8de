namespace GameContent;

/// <summary>A hat over the helmet, until a bone hits something.</summary>
internal static class LooseHat
{
    public static readonly Vector3 Place = new(0, 0.36f, 0);

    public static SceneObject Wear(SceneBuilder s, SceneObject head, Mesh hat)
    {
        var worn = s.Object("Hat" + XRay.NoLimb, head, Place);
        worn.Layer = head.Layer;
        // Apart from what it touches things with: the head is not always seen where it is.
        s.Put("Look" + XRay.NoLimb, hat, Paints.Matte, worn).Layer = head.Layer;
        return worn;
    }

    /// <param name="hat">On the head of the character's ragdoll.</param>
    public static void Loosen(RagdollController character, SceneObject hat)
    {
        // As long as it is worn it touches nothing: it is where the head is seen, and would push his limbs.
        var shape = hat.Add<BoxCollider>();
        shape.Size = new Vector3(0.4f, 0.2f, 0.4f);
        shape.Enabled = false;
        var body = hat.Add<Body>();
        body.Mass = 0.5f;
        body.Kinematic = true;
        PhysicsWorld.Ignore(shape, character.ragdollHead!.Get<Collider>());
        var loose = character.ragdollObject!.Add<RagdollElement>();
        loose.mainRigid = character.ragdollMainRigid;
        loose.detachElements = [body];
        // It is left behind, and would pass close before the eye.
        var view = hat.Add<ClearView>();
        view.near = 2.4f;
        view.room = 0.6f;
    }
}
