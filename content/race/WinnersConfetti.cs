namespace GameContent;

/// <summary>Shoots confetti up on both sides of the winner, who drives into it.</summary>
internal sealed class WinnersConfetti : Component
{
    /// <summary>Distance of the confetti ahead of the winner, in metres.</summary>
    private const float AheadOfWinner = 9;

    /// <summary>Distance of the confetti to each side of the winner, in metres.</summary>
    private const float ToSide = 3.4f;

    private readonly List<ParticleSystem> _cannons = [];

    public static void Put(SceneBuilder s)
    {
        var paper = s.Object("WinnersPaper").Add<WinnersConfetti>();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            paper._cannons.Add(
                PartyLooks.ConfettiCannon(s.Object("Cannon", paper.Object, new Vector3(0, 0, side * ToSide), new Vector3(-80, 0, 0)), 200)
            );
    }

    protected override void FrameStep()
    {
        if (CarTypeController.Instance is not { IsFinishAnim: true, CurrentCar: { } car })
            return;
        Transform.Position = car.WorldPosition + new Vector3(AheadOfWinner, 0, 0);
        foreach (var cannon in _cannons)
            cannon.Play();
        Enabled = false;
    }
}
