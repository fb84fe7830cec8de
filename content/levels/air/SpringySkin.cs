namespace GameContent;

/// <summary>The visible part of something soft. It is squashed when a vehicle lands on it, and springs back.</summary>
internal static class SpringySkin
{
    /// <param name="owner">The object whose <see cref="ClipPlayer"/> plays the squash.</param>
    /// <param name="turn">Rotation around the vertical axis, in degrees.</param>
    /// <param name="near">Distance to the camera within which the skin is hidden, in metres.</param>
    public static void Put(SceneBuilder s, SceneObject owner, Mesh look, float turn, float near)
    {
        var skin = s.Put("Skin", look, Paints.Gloss, owner, default, new Vector3(0, turn, 0)).Add<ClearView>();
        skin.near = near;
        skin.roomAtRest = 0.75f * near;
        var player = owner.Add<ClipPlayer>();
        player.PlayAutomatically = false;
        player.AddClip(
            new AnimationClip("Squash").Grow(
                "Skin",
                (0, Vector3.One),
                (0.09f, new Vector3(1.22f, 0.5f, 1.22f)),
                (0.24f, new Vector3(0.9f, 1.2f, 0.9f)),
                (0.4f, new Vector3(1.06f, 0.93f, 1.06f)),
                (0.6f, Vector3.One)
            )
        );
    }
}
