namespace GameContent;

/// <summary>
/// Fire fountains on both sides of the target, which start when the vehicle comes near, and slow motion once the vehicle is behind the
/// target.
/// </summary>
internal static class Pyrotechnics
{
    public static void Build(SceneBuilder s, SceneObject goal)
    {
        var gate = s.Object("Approach", goal, new Vector3(0, 10, -58));
        gate.AddZone(new Vector3(40, 24, 3));
        var approach = gate.Add<CameraTrigger>();
        approach.layerMask = Layers.Mask("Car");
        for (var i = 0; i < 6; i++)
        {
            var side = i % 2 * 2 - 1;
            var row = i / 2;
            var place = new Vector3(side * 12, 0.2f, row * 9 - 26);
            s.Put("Pot", Things.Barrel(0), Paints.Matte, goal, place + new Vector3(0, 0.3f, 0));
            var fountain = s.Object("Fountain", goal, place + new Vector3(0, 0.9f, 0), new Vector3(-90, 0, 0));
            FireLooks.FireFountain(fountain);
            approach.VolumeEnterEvent.Bind(fountain.Add<ParticlesEnabler>(), static f => f.EnableParticles());
        }
        var end = s.Object("SlowEnd", goal, new Vector3(0, 6, 9));
        end.AddZone(new Vector3(22, 14, 9));
        end.Add<FinishSlowMotionTrigger>();
        // End the run here, because a vehicle that comes through the target has won.
        end.Add<FinishTrigger>().ignoreExitTrigger = true;
    }
}
