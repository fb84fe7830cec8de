namespace GameContent;

/// <summary>Pumpkins as large as houses on both sides of the way and on it: whoever comes down on one is thrown up again, and flies on.</summary>
internal static class PumpkinPatch
{
    private const float Radius = 6.2f;
    private const float Height = 4.4f;

    /// <summary>Metres from one to the next. Those beside the way stand where it has a gap.</summary>
    private const float Pitch = 25;
    private const float Aside = 11;

    /// <summary>Metres a second that each of them costs.</summary>
    private const float Toll = 5;

    public static void Build(SceneBuilder s, SceneObject parent, float from, float to)
    {
        var number = 0;
        for (var z = from; z < to; z += Pitch / 2, number++)
        {
            if (number % 2 == 0)
                Put(s, parent, new Vector3(0, 0, z), number);
            else
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    Put(s, parent, new Vector3(side * Aside, 0, z), number + side);
        }
    }

    private static void Put(SceneBuilder s, SceneObject parent, Vector3 at, int number)
    {
        var pumpkin = s.Object("Pumpkin", parent, at);
        var seen = s.Put("Skin", HarvestThings.GreatPumpkin, Paints.Gloss, pumpkin, default, new Vector3(0, number * 29 % 50 - 25, 0));
        seen.Add<ClearView>().near = Radius + 2;
        var squash = new AnimationClip("Squash").Grow("Skin", (0, Vector3.One), (0.09f, new Vector3(1.22f, 0.5f, 1.22f)), (0.24f, new Vector3(0.9f, 1.2f, 0.9f)), (0.4f, new Vector3(1.06f, 0.93f, 1.06f)), (0.6f, Vector3.One));
        var player = pumpkin.Add<ClipPlayer>();
        player.PlayAutomatically = false;
        player.AddClip(squash);
        var skin = s.Object("Bounce", pumpkin);
        skin.AddZone(new Vector3(0, Height / 2, 0), new Vector3(1.7f * Radius, Height, 1.7f * Radius));
        var bounce = skin.Add<TrampolineTrigger>();
        (bounce.trampolinePower, bounce.constantVelocityToAdd, bounce.trampolineForwardFactor, bounce.clipsOnTrigger) = (0.3f, 10, -Toll, [ClipType.bounceCartoon]);
        // Nobody crashes who grazes the ground there.
        var soft = s.Object("Soft", pumpkin);
        soft.AddZone(new Vector3(0, Height / 2, 0), new Vector3(2 * Radius + 3, Height + 4, 2 * Radius + 3));
        soft.Add<UndestroyTrigger>();
    }
}
