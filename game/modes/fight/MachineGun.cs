namespace Game;

/// <summary>A gun on a vehicle. It fires from take-off until the ammunition is used up.</summary>
public sealed class MachineGun : Component
{
    private const int Ammunition = 500;
    private const float FadeRate = 32;

    private static readonly Color Faded = new(1, 1, 1, 0);

    /// <summary>Template of the bullets: the first bullet, from which all others are copied.</summary>
    public Bullet firstBullet = null!;

    /// <summary>Interval between two shots, in seconds.</summary>
    public float shootInterval = 0.5f;

    /// <summary>Seconds between take-off and the first shot.</summary>
    public float firstShootdelay;

    /// <summary>Speed of a bullet relative to the vehicle.</summary>
    public float shootingPower = 50;

    public RearWheelDrive myVehicle = null!;
    public Transform muzzleFlashTrans = null!;

    private readonly Bullet[] ammo = new Bullet[Ammunition];
    private SpriteRenderer muzzleFlashSprite = null!;

    protected override void OnFirstFrame()
    {
        firstBullet.Transform.SetParent(null);
        ammo[0] = firstBullet;
        for (var i = 1; i < Ammunition; i++)
            ammo[i] = Copy(firstBullet.Object).Get<Bullet>()!;
        foreach (var bullet in ammo)
            bullet.Object.SetActive(false);
        muzzleFlashSprite = muzzleFlashTrans.Get<SpriteRenderer>()!;
        muzzleFlashSprite.Enabled = false;
        StartRoutine(Fire());
    }

    private IEnumerator Fire()
    {
        do
            yield return Wait.Seconds(1);
        while (!myVehicle.afterJump);
        yield return Wait.Seconds(firstShootdelay);
        for (var shot = 0; shot < Ammunition && Enabled; shot++)
        {
            ammo[shot].Shoot(Transform.Rotation, Transform.Position, shootingPower + myVehicle.rigid.Velocity.Length());
            muzzleFlashTrans.LocalRotation = Maths.FromEuler(0, 0, Chance.Range(0f, 360f));
            muzzleFlashSprite.Color = Color.White;
            muzzleFlashSprite.Enabled = true;
            var end = Time.Now + shootInterval;
            yield return Wait.Seconds(shootInterval * 0.5);
            while (Time.Now < end)
            {
                muzzleFlashSprite.Color = Color.Lerp(muzzleFlashSprite.Color, Faded, Time.Delta * FadeRate);
                yield return null;
            }
            muzzleFlashSprite.Enabled = false;
        }
    }
}
