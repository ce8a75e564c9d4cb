using Helpers;
using SceneEngine;

namespace Components;

/// <summary>A modifier that a designer sets up.</summary>
public sealed class EngineFloatModifier : BaseModifier<float>
{
    [Stored] private float value;
    [Stored] private ModifierCalculationType calculationType;
    [Stored] private ModifierValueType modifierType;
    [Stored] private string guid = "";
    [Stored, IdentifierDropDown("ModifierIdentifier")] private int modifierIdentifier;

    private Guid currentGuid;

    public override float GetValue { get => value; set => this.value = value; }

    public override ModifierCalculationType GetCalculationType { get => calculationType; set => calculationType = value; }

    public override ModifierValueType GetModifierType { get => modifierType; set => modifierType = value; }

    public override int ModifierID { get => modifierIdentifier; set => modifierIdentifier = value; }

    /// <summary>The stored one. Where none is stored, the first who asks makes one that holds until the game ends.</summary>
    public override Guid ModifierGuid
    {
        get
        {
            if (currentGuid != Guid.Empty)
                return currentGuid;

            if (string.IsNullOrEmpty(guid))
                guid = Guid.NewGuid().ToString();

            return currentGuid = Guid.Parse(guid);
        }
        set => currentGuid = value;
    }
}
