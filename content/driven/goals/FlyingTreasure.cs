namespace GameContent;

/// <summary>What was in a target flies up around the vehicle that has come into it.</summary>
internal sealed class FlyingTreasure : Component
{
    public FlyingThings things = null!;

    private bool _flies;

    public static void Put(SceneBuilder s, params Heap[] treasure)
    {
        var place = s.Object("Treasure");
        place.Add<FlyingTreasure>().things = FlyingThings.Build(s, place, treasure, null);
    }

    // Before what flies finds its place in the picture.
    protected override void FrameStep()
    {
        if (!GameManager.win || GameManager.liveOps)
            return;
        Transform.Position = RearWheelDrive.WorldPos;
        if (_flies)
            return;
        _flies = true;
        things.Play(ground: 0);
    }
}
