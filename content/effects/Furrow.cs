namespace GameContent;

/// <summary>Behind a vehicle that slides on after its landing the ground flies up, and dust stays.</summary>
internal sealed class Furrow : Component
{
    /// <summary>Metres below the middle of a vehicle that touches the ground.</summary>
    private const float Reach = 2;

    /// <summary>Metres a second.</summary>
    private const float Least = 5;

    private static readonly Color Earth = Color.Hex("7A5638");

    public ParticleSystem turf = null!;
    public ParticleSystem dust = null!;
    public Landscape land = null!;

    private int _shade;

    public static void Build(SceneBuilder s, SceneObject scenery, Landscape land)
    {
        // Upward, and a little back.
        var furrow = s.Object("Furrow", scenery, default, new Vector3(-78, 180, 0)).Add<Furrow>();
        (furrow.turf, furrow.dust, furrow.land) = (EffectLooks.Turf(s.Object("Turf", furrow.Object)), EffectLooks.Dust(s.Object("Dust", furrow.Object)), land);
        (furrow.dust.Bursts, furrow.dust.Loop, furrow.dust.Rate, furrow.dust.RateOverDistance, furrow.dust.Emission, furrow.dust.PlayOnActivation) = ([], true, 0, 0.4f, false, true);
    }

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        turf.Emission = dust.Emission = vehicle is { afterJump: true, braking: true, isOnWaterHit: false }
            && vehicle.Rigid.Velocity.LengthSquared() > Least * Least
            && Casts.Ray(vehicle.Rigid.Position + Vector3.UnitY, -Vector3.UnitY, out var ground, Reach, 1 << RearWheelDrive.DefaultLayerValue, triggers: false)
            && Follow(vehicle, ground.Point);
    }

    private bool Follow(RearWheelDrive vehicle, Vector3 ground)
    {
        Transform.Position = ground;
        var color = _shade++ % 3 == 0 ? Earth : land.Paint(ground) * (0.7f + _shade % 2 * 0.25f);
        turf.Carried = dust.Carried = vehicle.Rigid.Velocity * 0.8f;
        turf.StartColor = (Daylight.IsNight ? color * 0.4f : color).WithAlpha(1);
        return true;
    }
}
