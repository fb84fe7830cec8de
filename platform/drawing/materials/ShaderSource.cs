namespace Stage;

/// <summary>Sources of the shaders for scenes. Colours arrive as sRGB values and are converted to linear ones.</summary>
internal static class ShaderSource
{
    /// <summary>Declares the values of <see cref="FrameValues"/> for shaders, in the same order.</summary>
    public const string Frame = """
        layout(std140) uniform Frame {
          mat4 toClip;
          mat4 fromClip;
          mat4 toShadow;
          vec4 camera;
          vec4 forward;
          vec4 sunDirection;
          vec4 sunLight;
          vec4 skyLight;
          vec4 groundLight;
          vec4 fog;
          vec4 fogLow;
          vec4 fogMiddle;
          vec4 fogTop;
          vec4 skyLow;
          vec4 skyMiddle;
          vec4 skyTop;
          vec4 shadow;
          vec4 lampPlaces[4];
          vec4 lampLights[4];
          vec4 time;
          vec4 rows;
          vec4 rowLight;
        };

        """;

    public const string Colors = """
        vec3 toLight(vec3 c) { return pow(max(c, 0.0), vec3(2.2)); }
        // Approximates pow(c, 1 / 2.2) in half the time. The error is at most about half a step of an 8-bit colour.
        vec3 fromLight(vec3 c) {
          c = max(c, 0.0);
          vec3 root = sqrt(c);
          return root + 0.0724 * (sqrt(root) - c);
        }
        vec3 tone(vec3 x) {
          x *= 0.64;
          return clamp(x * (2.51 * x + 0.03) / (x * (2.43 * x + 0.59) + 0.14), 0.0, 1.0);
        }
        vec3 untone(vec3 y) {
          vec3 a = 2.51 - 2.43 * y;
          vec3 b = 0.03 - 0.59 * y;
          return (sqrt(b * b + 0.56 * y * a) - b) / (2.0 * 0.64 * a);
        }
        vec3 saturate(vec3 c) { return max(mix(vec3(dot(c, vec3(0.2126, 0.7152, 0.0722))), c, 1.14), 0.0); }
        // Converts the light of a surface to the output of the shader.
        vec4 finish(vec3 light, float alpha) {
        #ifdef SHORT
          return vec4(fromLight(saturate(tone(light))), alpha);
        #else
          return vec4(min(light, vec3(60.0)), alpha);
        #endif
        }
        // The result of a shader that ignores lamps and sun.
        vec4 finishPainted(vec3 color, float alpha) {
        #ifdef SHORT
          return vec4(color, alpha);
        #else
          return vec4(untone(min(toLight(color), vec3(0.95))), alpha);
        #endif
        }

        """;

    private const string Sky = """
        vec3 rising(vec4 low, vec4 middle, vec4 top, float height) {
          return mix(mix(low.rgb, middle.rgb, smoothstep(0.0, 0.22, height)), top.rgb, smoothstep(0.16, 0.75, height));
        }
        vec3 skyColor(vec3 direction) { return rising(skyLow, skyMiddle, skyTop, direction.y); }

        """;

    /// <summary>
    /// Declares the colour and normal of a mesh's faces. On meshes with flat faces, light is calculated once per face and not for each
    /// pixel.
    /// </summary>
    private const string Faces = """
        #ifdef FACETED
        #define FACE flat
        #else
        #define FACE
        #endif
        #if defined(LIGHTING_LAMBERT) || defined(LIGHTING_BLINNPHONG) || defined(LIGHTING_ORENNAYAR)
        #define LIT
        #if defined(FACETED) && !defined(TWO_SIDED) && !defined(USE_BUMPMAP) && !defined(WATER) && !defined(LIGHTING_ORENNAYAR)
        #define STEADY
        #endif
        // In low quality, most faces have a single colour, apart from the fog in front of them.
        #if defined(STEADY) && defined(SHORT) && defined(LIGHTING_LAMBERT) && !defined(USE_TEXTURE) && !defined(USE_SKYBOX) && !defined(USE_REFLECTIONS)
        #define PAINTED
        #endif
        // Light that falls on a face from all sides. Sunlight is added elsewhere, because it may be in shadow.
        vec3 around(vec3 normal) {
          vec3 light = mix(groundLight.rgb, skyLight.rgb, normal.y * 0.5 + 0.5);
        #ifndef SHORT
          // Sunlit ground and walls reflect light onto faces that are turned away from the sun.
          light += sunLight.rgb * vec3(0.27, 0.235, 0.19) * max(dot(normal, normalize(vec3(sunDirection.x, 0.1, sunDirection.z))), 0.0);
        #endif
          return light;
        }
        #endif

        """;

    public const string MeshVertex = Frame + Colors + Faces + ShaderElements.Motion + """
        layout(location = 0) in vec3 aPosition;
        layout(location = 1) in vec3 aNormal;
        layout(location = 2) in vec4 aColor;
        layout(location = 3) in vec2 aCoordinates;
        layout(location = 6) in vec4 aX;
        layout(location = 7) in vec4 aY;
        layout(location = 8) in vec4 aZ;
        layout(location = 9) in vec4 aTint;
        #ifdef SKINNED
        layout(location = 4) in uvec4 aJoints;
        layout(location = 5) in vec4 aWeights;
        uniform vec4 uJoints[192];
        #endif
        #ifndef DEPTH
        out vec3 vWorld;
        FACE out vec3 vNormal;
        FACE out vec4 vColor;
        out vec2 vCoordinates;
        #ifdef PAINTED
        uniform vec4 uMaterial[5];
        #endif
        #ifdef LIGHTING_VERTEXLIT
        FACE out vec3 vLight;
        #endif
        #ifdef STEADY
        flat out vec3 vAround;
        flat out float vSunlit;
        #endif
        #endif

        void main() {
          vec4 point = vec4(aPosition, 1.0);
          vec3 normal = aNormal;
        #ifdef SKINNED
          vec4 jx = vec4(0.0), jy = vec4(0.0), jz = vec4(0.0);
          for (int i = 0; i < 4; i++) {
            int j = int(aJoints[i]) * 3;
            jx += uJoints[j] * aWeights[i];
            jy += uJoints[j + 1] * aWeights[i];
            jz += uJoints[j + 2] * aWeights[i];
          }
          point = vec4(dot(jx, point), dot(jy, point), dot(jz, point), 1.0);
          normal = vec3(dot(jx.xyz, normal), dot(jy.xyz, normal), dot(jz.xyz, normal));
        #endif
          vec3 world = vec3(dot(aX, point), dot(aY, point), dot(aZ, point));
        // Waves, wind and cheering crowds are left out in low quality.
        #ifndef SHORT
        #ifdef WAVES
          float wave = swell(world.xz);
        #ifdef WATER
          wave *= 1.0 - aCoordinates.y;
        #endif
          world.y += wave;
        #endif
        #ifdef WIND
          world += wind(world) * aCoordinates.x;
          world.y += sin(time.x * 9.0 + aPosition.z * 0.8) * aCoordinates.y;
        #endif
        #ifdef CROWD
          world.y += hop(world.xz, aCoordinates);
        #endif
        #endif
          gl_Position = toClip * vec4(world, 1.0);
        #ifndef DEPTH
          vWorld = world;
          // The normal is transformed by cofactors, which also works for uneven scales and a scale of 0.
          vec3 cx = cross(aY.xyz, aZ.xyz);
          vNormal = vec3(dot(cx, normal), dot(cross(aZ.xyz, aX.xyz), normal), dot(cross(aX.xyz, aY.xyz), normal));
          if (dot(aX.xyz, cx) < 0.0) vNormal = -vNormal;
          vColor = vec4(1.0);
        #if defined(USE_COLOR) || defined(USE_COLOR_AND_VC)
          vColor *= aTint;
        #endif
        #if defined(USE_VC) || defined(USE_COLOR_AND_VC)
          vColor *= aColor;
        #endif
        #ifdef FACETED
          vColor.rgb = toLight(vColor.rgb);
        #endif
        #ifdef STEADY
          vNormal = normalize(vNormal + vec3(0.0, 1e-9, 0.0));
          vSunlit = max(dot(vNormal, -sunDirection.xyz), 0.0);
          vAround = around(vNormal);
        #ifdef SHORT
          vAround += sunLight.rgb * vSunlit;
        #endif
        #endif
        #ifdef PAINTED
          vec3 light = vColor.rgb * vAround;
        #ifdef SHINES
          light += vColor.rgb * ((1.0 - vColor.a * uMaterial[4].x) * 0.9);
        #endif
        #ifdef _EMISSION
          light += uMaterial[0].rgb;
        #endif
          vColor.rgb = finish(light, 1.0).rgb;
        #endif
          vCoordinates = aCoordinates;
        #ifdef LIGHTING_VERTEXLIT
          vec3 n = normalize(vNormal + vec3(0.0, 1e-9, 0.0));
          vLight = sunLight.rgb * max(dot(n, -sunDirection.xyz), 0.0) + mix(groundLight.rgb, skyLight.rgb, n.y * 0.5 + 0.5);
        #endif
        #endif
        }
        """;

    /// <summary>
    /// Makes drawing faster on computers without a graphics card. Their driver skips pixels outside the triangle only if it tests depth
    /// last. Writing a stencil value, which nothing reads, makes it do that.
    /// </summary>
    private const string LateDepth = """
        #if defined(SOFTWARE) && defined(SOLID) && defined(GL_ARB_shader_stencil_export)
        #extension GL_ARB_shader_stencil_export : enable
        #define LATE_DEPTH
        #endif

        """;

    public const string MeshFragment =
        LateDepth
        + Frame
        + Colors
        + Faces
        + Sky
        + ShaderElements.Water
        + ShaderElements.Wet
        + """
            in vec3 vWorld;
            FACE in vec3 vNormal;
            FACE in vec4 vColor;
            in vec2 vCoordinates;
            #ifdef LIGHTING_VERTEXLIT
            FACE in vec3 vLight;
            #endif
            #ifdef STEADY
            flat in vec3 vAround;
            flat in float vSunlit;
            #endif
            uniform vec4 uMaterial[5];
            uniform sampler2D uMain;
            uniform sampler2D uBumps;
            uniform sampler2D uCube;
            uniform sampler2DShadow uShadow;
            out vec4 result;

            #ifndef SHORT
            float sunSeen(vec3 normal, float lit) {
              vec3 at = (toShadow * vec4(vWorld + normal * 0.06, 1.0)).xyz;
              vec2 rim = abs(at.xy - 0.5);
              float faded = smoothstep(0.425, 0.49, max(rim.x, rim.y));
              if (faded >= 1.0 || at.z >= 1.0) return 1.0;
              float sum = 0.0;
              vec2 tap = vec2(0.95) * shadow.x;
              // Takes samples at four corners, then between them and the middle. If the corners agree, so will the others.
              for (int i = 0; i < 8 && lit > 0.0; i++) {
                sum += texture(uShadow, vec3(at.xy + tap, at.z));
                if (i == 3 && (sum == 0.0 || sum == 4.0)) { sum *= 2.0; break; }
                tap = i == 3 ? vec2(tap.x - tap.y, tap.x + tap.y) * 0.42 : vec2(-tap.y, tap.x);
              }
              return mix(sum / 8.0, 1.0, faded);
            }
            #endif

            #if defined(COAT) && !defined(SHORT)
            #define MIRRORS
            // What car paint reflects: the ground, a hard edge of hills, a bright horizon, clouds and the high sky. The reflection is
            // grey and takes the hue of the paint, because a blue one would turn red paint pink.
            vec3 coat(vec3 direction, vec3 paint, float rim) {
              float edge = 0.05 + 0.035 * sin(direction.x * 7.0 + direction.z * 3.0);
              float cloud = smoothstep(0.25, 0.6, sin(direction.x * 3.1 + 1.3) * sin(direction.z * 2.3 + 0.6) + 0.35
                * sin(direction.x * 9.0 + direction.y * 7.0));
              vec3 above = mix(skyLow.rgb * 0.75, skyTop.rgb * 0.45, smoothstep(0.12, 0.7, direction.y));
              above = mix(above, skyLow.rgb * 0.8, cloud * smoothstep(0.16, 0.3, direction.y) * 0.85);
              vec3 below = mix(groundLight.rgb * 0.3, groundLight.rgb * 0.9, smoothstep(-0.05, -0.7, direction.y));
              vec3 mirrored = mix(below, above, smoothstep(edge - 0.012, edge + 0.012, direction.y));
              mirrored = mix(mirrored, dot(mirrored, vec3(0.2126, 0.7152, 0.0722)) * vec3(1.06, 1.0, 0.9), 0.8);
              vec3 hue = paint / max(max(paint.r, paint.g), max(paint.b, 0.02));
              return mirrored * mix(vec3(1.0), hue, 0.72 - 0.4 * rim) * (0.8 + 2.2 * rim);
            }
            #endif

            // In low quality, fog is added after the conversion from light to screen colours. There, the usual amount would look
            // too thin.
            vec3 behindMist(vec3 color, float distance, float height) {
            #ifdef DISABLE_FOG
              return color;
            #else
              float misty = clamp((distance - fog.x) * fog.y, 0.0, 1.0);
            #ifdef SHORT
              misty *= 1.35 - 0.35 * misty;
            #endif
              return mix(color, rising(fogLow, fogMiddle, fogTop, height), misty * fog.z);
            #endif
            }

            void main() {
            #ifdef FACETED
              vec4 base = vColor;
            #else
              vec4 base = vec4(toLight(vColor.rgb), vColor.a);
            #endif
            #ifdef USE_TEXTURE
              vec4 picture = texture(uMain, vCoordinates * uMaterial[2].zw + uMaterial[2].xy);
              base *= vec4(toLight(picture.rgb), picture.a);
            #endif
              base.a *= uMaterial[4].x;
            #ifdef _ALPHATEST_ON
              if (base.a < 0.5) discard;
            #endif
              vec3 toCamera = camera.xyz - vWorld;
              float distance = length(toCamera);
              toCamera = camera.w > 0.5 ? -forward.xyz : toCamera / max(distance, 1e-5);
            #ifdef PAINTED
              result = base;
            #else
              vec3 light = base.rgb;
            #ifdef LIGHTING_VERTEXLIT
              light *= vLight;
            #endif
            #ifdef LIT
            #if defined(WAVES) && defined(WATER) && !defined(SHORT)
              vec3 normal = normalize(cross(dFdx(vWorld), dFdy(vWorld)));
              normal = mix(normal.y < 0.0 ? -normal : normal, vec3(0.0, 1.0, 0.0), clamp(distance / 300.0, 0.0, 1.0));
            #elif defined(STEADY)
              vec3 normal = vNormal;
            #else
              vec3 normal = normalize(vNormal + vec3(0.0, 1e-9, 0.0));
            #endif
            #ifdef TWO_SIDED
              if (dot(normal, toCamera) < 0.0) normal = -normal;
            #endif
            #ifdef USE_BUMPMAP
              vec2 at = vCoordinates * uMaterial[3].zw + uMaterial[3].xy;
              vec3 px = dFdx(vWorld), py = dFdy(vWorld);
              vec2 cx = dFdx(at), cy = dFdy(at);
              vec3 side = cross(py, normal) * cx.x + cross(normal, px) * cy.x;
              vec3 up = cross(py, normal) * cx.y + cross(normal, px) * cy.y;
              float size = inversesqrt(max(max(dot(side, side), dot(up, up)), 1e-12));
              vec3 bump = texture(uBumps, at).xyz * 2.0 - 1.0;
              normal = normalize(side * size * bump.x + up * size * bump.y + normal * max(bump.z, 0.1));
            #endif
            #ifdef STEADY
              float lit = vSunlit;
            #else
              float lit = max(dot(normal, -sunDirection.xyz), 0.0);
            #endif
              vec3 half_ = normalize(toCamera - sunDirection.xyz);
            #ifdef LIGHTING_ORENNAYAR
              // On a rough surface, the brightness changes less toward the rim.
              float seen = max(dot(normal, toCamera), 0.0);
              float across = dot(toCamera, -sunDirection.xyz) - seen * lit;
              lit *= 0.83 + 0.17 * across / max(max(seen, lit), 0.05);
            #endif
            #ifndef SHORT
              float sun = sunSeen(normal, lit);
            #else
              float sun = 1.0;
            #endif
            #if !defined(STEADY)
              vec3 fall = sunLight.rgb * (lit * sun) + around(normal);
            #elif !defined(SHORT)
              vec3 fall = sunLight.rgb * (lit * sun) + vAround;
            #else
              vec3 fall = vAround;
            #endif
            #ifndef SHORT
              // Goes through single lamps first, then through the nearest lamps of the rows. A second loop would cost a tenth of the
              // drawing time, even by day.
              int lamps = int(time.z);
              for (int i = 0; i < lamps + int(rows.w); i++) {
                bool single = i < lamps;
                vec4 lamp = single ? lampPlaces[i & 3]
                  : vec4(vWorld.x < 0.0 ? -rows.x : rows.x, rows.y, floor(vWorld.z / rows.z + 0.5) * rows.z, rowLight.w);
                vec3 direction = lamp.xyz - vWorld;
                float far = dot(direction, direction) * lamp.w;
                float weak = clamp(1.0 - (single ? far * far : far), 0.0, 1.0);
                fall += (single ? lampLights[i & 3].rgb / (1.0 + 12.0 * far) : rowLight.rgb)
                  * (max(dot(normal, normalize(direction)), 0.0) * weak * weak);
              }
            #endif
            #ifdef COAT
              // Polished surfaces always shine on the side that faces the camera, wherever the sun is.
              fall += vec3(0.62, 0.57, 0.52) * (max(dot(normal, toCamera), 0.0) * (1.0 - 0.5 * lit * sun));
            #endif
              light *= fall;
            #ifdef SHINES
              light += base.rgb * ((1.0 - base.a) * 0.9);
            #endif
            #if defined(WET) && !defined(SHORT)
              light += wetLight(vWorld, toCamera);
            #endif
            #ifdef MIRRORS
              float turned = 1.0 - max(dot(normal, toCamera), 0.0);
              light = light * 0.62 + coat(reflect(-toCamera, normal), base.rgb, turned * turned * turned) * uMaterial[1].rgb;
            #endif
            #ifdef WATER
              light = waterLight(light, fall, vWorld, normal, toCamera, distance, vCoordinates.x);
            #endif
            #ifdef LIGHTING_BLINNPHONG
              float gloss = uMaterial[1].w;
              float sharp = exp2(2.0 + gloss * 9.0);
              light += sunLight.rgb * (pow(max(dot(normal, half_), 0.0), sharp) * gloss * sun * sign(lit) * (0.25 + sharp * 0.004));
            #endif
            #if !defined(COAT) && (defined(USE_SKYBOX) || defined(USE_REFLECTIONS))
              vec3 direction = reflect(-toCamera, normal);
              float rim = pow(1.0 - max(dot(normal, toCamera), 0.0), 4.0);
            #ifdef USE_REFLECTIONS
              vec3 seenThere = toLight(texture(uCube, vec2(atan(direction.x, direction.z) * 0.1591549 + 0.5,
                asin(clamp(direction.y, -1.0, 1.0)) * 0.3183099 + 0.5)).rgb);
            #else
              vec3 seenThere = direction.y > 0.0 ? skyColor(direction)
                : mix(skyLow.rgb, groundLight.rgb, smoothstep(0.0, 0.25, -direction.y));
            #endif
              light += seenThere * uMaterial[1].rgb * (0.35 + 0.65 * rim) * 1.4;
            #endif
            #endif
            #ifdef _EMISSION
              light += uMaterial[0].rgb;
            #endif
            #ifndef SHORT
              light = behindMist(light, distance, -toCamera.y);
            #endif
              result = finish(light, base.a);
            #endif
            #ifdef SHORT
              result.rgb = behindMist(result.rgb, distance, -toCamera.y);
            #endif
            #ifdef _ALPHAPREMULTIPLY_ON
              result.rgb *= base.a;
            #endif
            #ifdef SOLID
              result.a = 1.0;
            #endif
            #ifdef LATE_DEPTH
              gl_FragStencilRefARB = 0;
            #endif
            }
            """;

    /// <summary>Shader for the shadow map. It writes no colour, only depth.</summary>
    public const string ShadowFragment = """
        void main() {}
        """;

    public const string QuadVertex = Frame + """
        layout(location = 0) in vec3 aPosition;
        layout(location = 1) in vec2 aCoordinates;
        layout(location = 2) in vec4 aColor;
        out vec2 vCoordinates;
        out vec4 vColor;
        void main() {
          vCoordinates = aCoordinates;
          vColor = aColor;
          gl_Position = toClip * vec4(aPosition, 1.0);
        }
        """;

    public const string QuadFragment = Frame + Colors + """
        in vec2 vCoordinates;
        in vec4 vColor;
        uniform vec4 uMaterial[5];
        uniform sampler2D uMain;
        out vec4 result;
        void main() {
        #ifdef MASK
          vec4 color = vec4(vColor.rgb, vColor.a * texture(uMain, vCoordinates).r);
        #else
          vec4 color = vColor * texture(uMain, vCoordinates);
        #endif
        #ifdef RING
          vec2 direction = vCoordinates - 0.5;
          float angle = degrees(atan(direction.x, direction.y));
          if (mod(angle + 360.0, 360.0) < uMaterial[4].y) discard;
        #endif
        #ifdef GLOW
          result = finish(toLight(color.rgb) * 4.0, color.a);
        #else
          result = finishPainted(color.rgb, color.a);
        #endif
        }
        """;

    /// <summary>Shader that draws one triangle over the whole image.</summary>
    public const string FullVertex = """
        out vec2 vPlace;
        void main() {
          vPlace = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
          gl_Position = vec4(vPlace * 2.0 - 1.0, 1.0, 1.0);
        }
        """;

    /// <summary>
    /// Like <see cref="FullVertex"/>, but for the sky. The shader has three outputs, because with fewer, some drivers also calculate pixels
    /// that other objects hide.
    /// </summary>
    public const string SkyVertex = Frame + """
        out vec3 vDirection;
        flat out vec3 vHalo;
        flat out vec3 vDisc;
        void main() {
          vec2 place = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2) * 2.0 - 1.0;
          gl_Position = vec4(place, 1.0, 1.0);
          vec4 far = fromClip * gl_Position;
          vDirection = camera.w > 0.5 ? forward.xyz : far.xyz / far.w - camera.xyz;
          vHalo = sunLight.rgb * 0.10;
          vDisc = sunLight.rgb * 0.25;
        }
        """;

    public const string SkyFragment = Frame + Colors + Sky + """
        in vec3 vDirection;
        flat in vec3 vHalo;
        flat in vec3 vDisc;
        out vec4 result;
        void main() {
          vec3 direction = normalize(vDirection);
          float near = max(dot(direction, -sunDirection.xyz), 0.0);
          result = finish(skyColor(direction) + vHalo * pow(near, 24.0) + vDisc * pow(near, 300.0), 1.0);
        }
        """;
}
