using Helpers;
using SceneEngine;

namespace Components;

/// <summary>A modifier whose values are set by a designer.</summary>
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

    /// <summary>The stored Guid. If there is none, one is created when first asked for, and kept until the game ends.</summary>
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
