namespace GameContent;

/// <summary>A boost pad right in front of the starting vehicle. It throws the vehicle down the ramp, between two columns of fire.</summary>
internal static class Catapult
{
    /// <summary>
    /// Distance from the start to the boost pad, in metres. The pad begins right in front of the longest vehicle's bumper. If the vehicle
    /// stood on the pad, the pad would already be triggered in the menu.
    /// </summary>
    private const float DistanceAhead = 3.3f;

    public static void Put(SceneBuilder s, SceneObject track, RampArt ramp, CourseLook look, RampLine line)
    {
        var near = ramp.OnDeck(0, DistanceAhead, 0);
        var far = ramp.OnDeck(0, DistanceAhead + 6, 0);
        BoostPad.Put(s, track, near, far, line.Kick, look, ramp.OnDeck(0, DistanceAhead + 3, 0).Y - (near.Y + far.Y) / 2);
        var shot = s.Object("Shot", track, ramp.OnDeck(0, DistanceAhead, 0));
        shot.AddZone(new Vector3(0, 1, 0.5f), new Vector3(line.Width, 2, 1));
        var pass = shot.Add<ColliderTriggerEvent>();
        var sound = shot.Add<SfxPlayHandler>();
        sound.clips = [ClipType.boostStart];
        pass.TriggerEnteredEvent.Bind(sound, static h => h.InvokePlaySfx());
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var fire = FireLooks.FireFountain(
                s.Object("Fire", track, ramp.OnDeck(side * (line.Width / 2 - 0.4f), 5, 0), new Vector3(-90, 0, 0))
            );
            fire.Duration = 0.8f;
            pass.TriggerEnteredEvent.Bind(fire.Object.Add<ParticlesEnabler>(), static f => f.EnableParticles());
        }
    }
}
