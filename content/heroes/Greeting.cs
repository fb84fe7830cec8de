namespace GameContent;

/// <summary>
/// On somebody who appears when all is over: he turns to whoever watched him. A winner cheers, and how a loser takes it is told
/// by <see cref="SoreLoser"/>.
/// </summary>
internal sealed class Greeting : Component
{
    /// <summary>Stands in his place once he has landed, and cheers at the target.</summary>
    /// <param name="dress">Hangs things on his bones.</param>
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
        if (Camera.Main is { } eye)
            Transform.Rotation = Maths.LookRotation((eye.Transform.Position - Transform.Position) with { Y = 0 });
    }
}
