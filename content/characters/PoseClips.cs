/*
 * Turns timed poses into one clip with a track of turns for each limb, and a track of places for
 * the hips alone.
 */
namespace GameContent;

/// <summary>Makes animation clips that move a body from one pose to the next.</summary>
internal static class PoseClips
{
    /// <summary>
    /// The store's key holds only the name, so clips with different poses or wrap need different
    /// names.
    /// </summary>
    public static AnimationClip Make(string name, ClipWrap wrap, params (float Time, BodyPose Pose)[] keys) =>
        ContentStore.Shared("clip of poses " + name, () =>
        {
            var clip = new AnimationClip(name, wrap);
            var poses = Array.ConvertAll(keys, static key => key.Pose.Limbs);
            for (var limb = 0; limb < DriverBody.Paths.Length; limb++)
            {
                // Poses are grouped by key, but the clip needs them by limb.
                var points = new (float, Vector3)[keys.Length];
                for (var i = 0; i < keys.Length; i++)
                    points[i] = (keys[i].Time, poses[i][limb]);
                clip.Turn(DriverBody.Paths[limb], points);
            }
            return clip.Move(DriverBody.Paths[DriverBody.Hips], Array.ConvertAll(keys, static key => (key.Time, key.Pose.HipsPlace)));
        });
}
