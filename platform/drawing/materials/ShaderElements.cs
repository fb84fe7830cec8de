namespace Stage;

/// <summary>Parts of the shaders for meshes: water, wind and wet ground.</summary>
internal static class ShaderElements
{
    /// <summary>
    /// Shader functions that move the vertices of water, plants and spectators. Floating objects rise and sink with the water below them.
    /// </summary>
    public const string Motion = """
        #ifdef WAVES
        float swell(vec2 at) {
          float t = time.x;
          return 0.20 * sin(dot(at, vec2(0.28, 0.17)) + t * 1.25) + 0.17 * sin(dot(at, vec2(-0.20, 0.34)) + t * 1.45)
            + 0.12 * sin(dot(at, vec2(0.55, -0.71)) + t * 2.1);
        }
        #endif
        #ifdef WIND
        vec3 wind(vec3 at) {
          float t = time.x;
          return vec3(0.35 * sin(t * 2.3 + at.z * 0.6), 0.3 * sin(t * 5.1 + at.x * 1.7), sin(t * 4.3 + dot(at, vec3(1.9, 0.7, 0.4))));
        }
        #endif
        #ifdef CROWD
        // Spectators near the camera get up, throw up their arms and hop. The others stay seated.
        float hop(vec2 at, vec2 person) {
          float joy = clamp(1.5 - distance(at, camera.xz) / 42.0, 0.0, 1.0);
          float beat = abs(sin(time.x * (5.5 + person.x * 2.0) + person.x * 40.0));
          return joy * (0.1 + 0.45 * beat) - (1.0 - joy) * (0.22 + 0.05 * beat + 0.75 * person.y);
        }
        #endif

        """;

    /// <summary>Shader functions for the colour of wet ground.</summary>
    public const string Wet = """
        #ifdef WET
        // Wet ground reflects the lamps above it. Their reflections are stretched toward the camera.
        vec3 wetLight(vec3 at, vec3 toCamera) {
          vec3 direction = vec3(-toCamera.x + 1e-4, max(toCamera.y, 0.03), -toCamera.z + 1e-4), sum = vec3(0.0);
          for (int i = 0; i < int(time.y); i++) {
            float far = clamp((lampPlaces[i].z - at.z) / direction.z, -1.0, 300.0);
            vec2 off = at.xy + direction.xy * far - lampPlaces[i].xy;
            // Only ring-shaped lamps are mirrored. The other lamps have no shape that could be seen in a reflection.
            float beside = (length(off * vec2(1.0, 0.5)) - lampLights[i].w) / (0.3 + 0.008 * far);
            sum += lampLights[i].rgb * (0.62 * step(0.0, far) * step(0.1, lampLights[i].w) * exp(-beside * beside));
          }
          if (rows.w > 0.0) {
            // The row of lamps that the mirrored ray reaches first.
            float side = direction.x > 0.0 ? (at.x < -rows.x ? -rows.x : rows.x) : (at.x > rows.x ? rows.x : -rows.x);
            float far = clamp((side - at.x) / direction.x, -1.0, 300.0);
            vec3 there = at + direction * far;
            float up = there.y - rows.y, wide = 1.5 + 0.05 * far, along = (fract(there.z / rows.z + 0.5) - 0.5) * rows.z / wide;
            sum += rowLight.rgb * (1.3 * step(0.0, far) * exp(-along * along) / (wide * (1.0 + up * up * 0.12)));
          }
          float low = 1.0 - max(toCamera.y, 0.0);
          return sum * (0.20 + 0.6 * low * low * low);
        }
        #endif

        """;

    /// <summary>Shader functions for the colour of water.</summary>
    public const string Water = """
        #ifdef WATER
        // Nearness of the shore: 1 at the shore, 0 in open water.
        vec3 waterLight(vec3 light, vec3 fall, vec3 at, vec3 normal, vec3 toCamera, float distance, float nearness) {
          float t = time.x;
        #ifdef WAVES
          // Open water is turquoise below the camera and deep blue in the distance. A higher camera sees the turquoise farther out.
          light *= mix(vec3(0.72, 1.0, 0.8), vec3(0.22, 0.46, 0.78), clamp((distance - 18.0 - 24.0 * max(camera.y - 27.0, 0.0)) / 110.0,
            0.0, 1.0) * (1.0 - nearness));
        #else
          light *= mix(vec3(1.0), vec3(0.4, 0.66, 0.88), clamp((distance - 12.0) / 110.0, 0.0, 1.0));
        #endif
        #ifndef SHORT
          // Bright lines that the sun draws into the water: a fine net close to the camera, a wide one farther away.
          bool near = distance < 20.0;
          float seen = near ? clamp(5.0 - distance / 4.0, 0.0, 0.7) : clamp(distance / 8.0 - 2.5, 0.0, 1.0)
            * clamp(1.0 - distance / 170.0, 0.0, 1.0);
          float fine = near ? 7.0 : 1.0;
          vec2 p = at.xz * (0.55 * fine) + 1.5 * sin(at.zx * vec2(0.43, 0.37) * fine + t * vec2(0.7, -0.6));
          vec2 hill = sin(p * vec2(1.0, 1.1));
          float net = hill.x + hill.y;
          // Divides by the steepness of the pattern, which gives thin lines with knots where they cross.
          float line = max(1.0 - net * net / (2.08 - dot(hill, hill)) * (near ? 18.0 : 50.0), 0.0);
          light += fall * vec3(0.14, 0.21, 0.19) * (line * line * seen * (near ? 1.0 : 0.6));
        #endif
          // Surf runs up the beach and back.
          float sway = sin(t * 1.1 + (at.x - at.z) * 0.12);
          float rim = nearness - 0.80 + 0.07 * sway;
          float roller = sin(nearness * 17.0 - t * 1.6 + sway);
          float edge = smoothstep(0.0, 0.03, rim);
        #ifndef SHORT
          // Tears up the foam between the edge of the surf and the sand. Otherwise, it would look like a white floor from close up.
          edge *= mix(1.0, mix(0.4, 0.1 + 0.75 * smoothstep(0.45, 0.1, abs(net)), min(seen, 1.0)), smoothstep(0.03, 0.09, rim)
            * smoothstep(0.96, 0.92, nearness));
        #endif
          float foam = max(edge, 0.55 * smoothstep(0.82, 0.95, roller) * smoothstep(0.25, 0.6, nearness));
          light = mix(light, fall * 0.86, foam);
          float up = 1.0 - max(dot(normal, toCamera), 0.0);
          up *= up;
          light = mix(light, skyColor(reflect(-toCamera, normal)), 0.03 + 0.62 * up * up * up);
        #ifndef SHORT
          // Some waves reflect the sun, except right in front of the camera, where they would look like scraps of paper.
          vec2 cell = floor(at.xz / 2.3), inside = at.xz / 2.3 - cell;
          vec3 chance = fract(dot(cell, vec2(0.7549, 0.5698)) * vec3(1.0, 7.3, 13.7));
          vec2 off = abs(inside - 0.2 - chance.xy * 0.6);
          float glint = step(off.x * 0.6 + off.y * 1.8, 0.055) * step(0.72, sin(t * 1.7 + chance.z * 40.0));
          light += sunLight.rgb * (glint * 0.8 * clamp(min(2.0 - distance / 90.0, distance / 6.0 - 1.0), 0.0, 1.0));
        #endif
          return light;
        }
        #endif

        """;
}
