namespace GameContent;

/// <summary>
/// A character who appears when the run is won, turns to the camera and cheers. After a lost run, <see cref="SoreLoser"/> is used.
/// </summary>
internal sealed class Greeting : Component
{
    /// <summary>Adds a character who replaces the hero after a win. He lands and cheers.</summary>
    /// <param name="dress">Adds clothes or equipment to the character's bones.</param>
    public static SceneObject Put(
        SceneBuilder s,
        SceneObject parent,
        Suit suit,
        Action<SceneBuilder, Transform[]>? dress = null,
        AnimationClip? landing = null
    )
    {
        var winner = s.Object("Winner", parent);
        winner.Add<Greeting>();
        var bones = DriverBody.Build(s, winner, suit);
        dress?.Invoke(s, bones);
        var clips = winner.Add<ClipPlayer>();
        clips.AddClip(landing ?? Hero.TouchDown, "Start");
        clips.AddClip(FighterClips.Win, "Anim");
        return winner;
    }

    protected override void OnEnabled()
    {
        if (Camera.Main is { } camera)
            Transform.Rotation = Maths.LookRotation((camera.Transform.Position - Transform.Position) with { Y = 0 });
    }
}
