namespace GameContent;

/// <summary>A hat on top of the helmet. It comes off at the first hit to the character's body.</summary>
internal static class LooseHat
{
    public static readonly Vector3 Place = new(0, 0.36f, 0);

    public static SceneObject Wear(SceneBuilder s, SceneObject head, Mesh hat)
    {
        var worn = s.Object("Hat" + XRay.NoLimb, head, Place);
        worn.Layer = head.Layer;
        // The visible hat is separate from the one that collides, because the visible head isn't always where the ragdoll's head is.
        s.Put("Look" + XRay.NoLimb, hat, Paints.Matte, worn).Layer = head.Layer;
        return worn;
    }

    /// <param name="hat">The hat on the head of the character's ragdoll.</param>
    public static void Loosen(RagdollController character, SceneObject hat)
    {
        // The hat collides with nothing while the character wears it. Otherwise it would push the limbs of his ragdoll.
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
        // Hides a lost hat near the camera: it stays behind and would otherwise fill the screen.
        var view = hat.Add<ClearView>();
        view.near = 2.4f;
        view.room = 0.6f;
    }
}
